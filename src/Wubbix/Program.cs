string? chosenFolder = args is ["--data", var folder] ? folder : null;
if (args.Length > 0 && string.IsNullOrEmpty(chosenFolder))
{
    Console.Error.WriteLine("Usage: play [--data DIR]");
    return 2;
}

try
{
    using var dataFolder = DataFolder.Open(Game.Name, chosenFolder);
    using var host = new WindowHost(Game.Name, dataFolder.Path);
    Game.Open(host.Stage);
    host.Run();
    return 0;
}
catch (Exception e) when (e is IOException or UnauthorizedAccessException or NoScreenException)
{
    Console.Error.WriteLine($"The game can't start: {e.Message}");
    return 1;
}
