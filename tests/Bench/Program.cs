using Bench;

if (args is ["sounds", var folder, .. var names])
{
    SoundSheet.Write(folder, names);
    return;
}

using var screen = new VirtualScreen();
PreferencesFlush.Measure();
Mixing.Measure();
SoftBody.Measure();
SlimeFrame.Measure();
GameStart.Measure();
