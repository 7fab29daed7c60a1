using Bench;

if (args is ["sounds", var folder, .. var names])
{
    SoundSheet.Write(folder, names);
    return;
}

PreferencesFlush.Measure();
Mixing.Measure();
