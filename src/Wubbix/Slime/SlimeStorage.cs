/*
 * Derives a slime's file and its icon from one name, so the two pair up by it. MakeFolders takes
 * its folders from the same path methods.
 */
using Engine;

namespace Wubbix.Slime;

/// <summary>Where the player's slimes lie.</summary>
public static partial class SlimeStorage
{
    public static string GetPersistentFname(string name) => Path.Combine(Stage.Current.DataFolder, "Slimes", name + ".slm");
    public static string GetPersistentIconFname(string name) => Path.Combine(Stage.Current.DataFolder, "Icons", name + ".jpg");

    /// <summary>Before anything else reads or writes there.</summary>
    public static void MakeFolders()
    {
        // Only the folder part counts; no dummy file is made.
        Directory.CreateDirectory(Path.GetDirectoryName(GetPersistentFname("dummy"))!);
        Directory.CreateDirectory(Path.GetDirectoryName(GetPersistentIconFname("dummy"))!);
    }
}
