/*
 * Either writes sound files or runs the figures asked for, in the order of the table. It returns 0
 * on success, 1 if an error was logged on the way and 2 for an unknown name.
 */
using Bench;

if (args is ["sounds", var folder, .. var names])
{
    SoundSheet.Write(folder, names);
    return 0;
}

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
// Set before the first Measure, because Figure.Times reads it there.
Figure.IsBrief = args.Contains("--brief");
var wanted = args.Where(static arg => arg != "--brief").ToList();
if (wanted.Exists(name => !figures.Any(figure => figure.Name == name)))
{
    Console.Error.WriteLine($"""
        Measures how fast the game is: everything, or only {string.Join(", ", figures.Select(static figure => figure.Name))}.
          --brief                 takes each figure once, to see that it can be taken
          sounds DIR [NAME ...]   writes sounds as WAV files instead
        """);
    return 2;
}

// The game logs what fails and goes on; a figure taken then is worth nothing.
bool isSound = true;
Log.Written += entry => isSound &= entry.Level != LogLevel.Error;
// It sets DISPLAY, which SDL needs when a figure starts its video.
using var screen = new VirtualScreen();
foreach (var figure in figures)
    if (wanted.Count == 0 || wanted.Contains(figure.Name))
        figure.Measure();
return isSound ? 0 : 1;
