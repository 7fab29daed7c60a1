string? chosenFolder = args is ["--data", var folder] ? folder : null;
if (args.Length > 0 && string.IsNullOrEmpty(chosenFolder))
{
    Console.Error.WriteLine("Usage: play [--data DIR]");
    return 2;
}

DataFolder? dataFolder = null;
WindowHost? host = null;
try
{
    dataFolder = DataFolder.Open(Game.Name, chosenFolder);
    host = new WindowHost(Game.Name, dataFolder.Path);
    host.WearIcon(Game.Icon);
    Game.Open(host.Stage);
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

using (dataFolder)
using (host)
    host.Run();
return 0;
