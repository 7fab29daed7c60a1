/*
 * Starts the game from the command line: opens the data folder, then the window, then the game,
 * and runs until the window's loop ends. It returns 0 after a normal run or a gift handed over, 1
 * if the start fails and 2 for bad arguments.
 */
using Wubbix;
using Wubbix.Minigames;

if (Options.Parse(args) is not { } options)
{
    Console.Error.WriteLine($"Usage: play [--data DIR] [--game NAME] [LINK]\nGames: {string.Join(", ", MinigameTable.All.Select(static game => game.Id))}");
    return 2;
}

// Seconds.
const float LongestStart = 15;

// Declared outside the try so that a failed start can still dispose whatever was opened.
DataFolder? dataFolder = null;
WindowHost? host = null;
try
{
    dataFolder = DataFolder.Open(Game.Name, options.DataFolder);
    host = new WindowHost(Game.Name, dataFolder.Path);
    host.WearIcon(Game.Icon);
    Game.Open(host.Stage);
    if (options.Minigame is { } minigame) Game.GoStraightTo(minigame);
    if (options.Gift is { } gift) Game.Bring(gift);
    host.AnswerDoor(Game.Bring);
}
catch (FolderInUseException e) when (options.Gift is { } gift && Doorbell.Ring(e.Folder, gift, LongestStart))
{
    Console.WriteLine("The gift arrives in the game that is open already.");
    return 0;
}
catch (Exception e) when (e is IOException or UnauthorizedAccessException or NoScreenException)
{
    host?.Dispose();
    dataFolder?.Dispose();
    Console.Error.WriteLine($"The game can't start: {e.Message}");
    // Whoever starts the game from a menu sees no terminal.
    MessageBox.ShowError($"{Game.Name} can't start", e.Message);
    return 1;
}

// The inner using ends first, so the host goes before the folder whose path it was given.
using (dataFolder)
using (host)
    host.Run();
return 0;
