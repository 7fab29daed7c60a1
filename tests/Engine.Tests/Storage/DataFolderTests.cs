namespace Engine.Tests;

public sealed class DataFolderTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("data").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void OneGameAtATimeUsesAFolder()
    {
        using (DataFolder.Open("Game", folder))
            Assert.Throws<FolderInUseException>(() => DataFolder.Open("Game", folder));
        DataFolder.Open("Game", folder).Dispose();
    }
}
