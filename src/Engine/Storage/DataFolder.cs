namespace Engine;

/// <summary>Where everything the player owns is kept.</summary>
public static class DataFolder
{
    /// <summary>The chosen folder, or the game's own one in the user's application data; made when it is missing.</summary>
    /// <exception cref="IOException">The folder can't be made.</exception>
    /// <exception cref="UnauthorizedAccessException">The folder may not be made.</exception>
    public static string Open(string gameName, string? chosen = null) =>
        Directory.CreateDirectory(chosen ?? Default(gameName)).FullName;

    private static string Default(string gameName)
    {
        string applicationData = Environment.GetFolderPath(
            Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        // An account without a home has no application data.
        return Path.Combine(applicationData.Length > 0 ? applicationData : Path.GetTempPath(), gameName);
    }
}
