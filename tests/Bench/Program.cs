using Bench;

if (args is ["sounds", var folder, .. var names])
{
    SoundSheet.Write(folder, names);
    return;
}

// Each can be measured alone: `-- slime start`.
(string Name, Action Measure)[] figures =
[
    ("preferences", PreferencesFlush.Measure),
    ("mixing", Mixing.Measure),
    ("body", SoftBody.Measure),
    ("slime", SlimeFrame.Measure),
    ("rooms", RoomFrames.Measure),
    ("minigames", MinigameFrames.Measure),
    ("gallery", GalleryFrames.Measure),
    ("start", GameStart.Measure),
];
using var screen = new VirtualScreen();
foreach (var figure in figures)
    if (args.Length == 0 || args.Contains(figure.Name))
        figure.Measure();
