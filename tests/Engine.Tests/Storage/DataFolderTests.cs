/*
 * Checks that an open data folder refuses a second opening, even when its path is spelt with a
 * trailing separator, and can be opened again once disposed.
 */
namespace Engine.Tests;

public sealed class DataFolderTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("data").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void OneGameAtATimeUsesAFolder()
    {
        using (var first = DataFolder.Open("Game", folder))
            Assert.Equal(first.Path, Assert.Throws<FolderInUseException>(() => DataFolder.Open("Game", folder + Path.DirectorySeparatorChar)).Folder);
        DataFolder.Open("Game", folder).Dispose();
    }
}
