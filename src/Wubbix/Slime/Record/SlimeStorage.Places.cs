namespace Wubbix.Slime;

/// <summary>Where slimes and their pictures lie.</summary>
public static partial class SlimeStorage
{
    public const string SlimePath = "Slimes/";
    public const string IconPath = "Icons/";
    public const string UserSlimePrefix = "__user_";

    /// <summary>Name of a texture that the player has painted.</summary>
    public const string UserTexture = "__user";

    private const string InternalPrefix = "__";

    /// <summary>The player's copy.</summary>
    public static string GetPersistentFname(string name) => GetPersistentFilePath() + name + ".slm";
    public static string GetAssetFname(string name) => Stage.Current.Assets.PathTo($"{SlimePath}{name}.slm");
    public static string GetPersistentIconFname(string name) => GetPersistentIconPath() + name + ".jpg";
    public static string GetAssetIconFname(string name) => Stage.Current.Assets.PathTo($"{IconPath}{name}.jpg");

    public static string GetPersistentFilePath() => Path.Combine(Stage.Current.DataFolder, SlimePath);
    public static string GetPersistentIconPath() => Path.Combine(Stage.Current.DataFolder, IconPath);

    /// <summary>The player's copy if there is one, else the built-in one.</summary>
    public static string SolveSlimeFilename(string name) =>
        File.Exists(GetPersistentFname(name)) ? GetPersistentFname(name) : GetAssetFname(name);

    /// <summary>Bodies, decorations and the slimes of special modes, which no player chooses as such.</summary>
    public static bool IsSlimeInternal(string name) =>
        name.StartsWith(InternalPrefix, StringComparison.Ordinal) && !name.StartsWith(UserSlimePrefix, StringComparison.Ordinal);
}
