/*
 * Reads small JSON texts through DataFile and checks both the value that comes back and the errors
 * that are logged. Each test writes cup.json into its own temporary folder, and the listener
 * gathers the errors from the static log. An unsound file must yield the type's defaults together
 * with one error, instead of an exception.
 */
namespace Engine.Tests.Storage;

public sealed class DataFileTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("data").FullName;
    private readonly List<string> errors = [];

    public DataFileTests() => Log.Written += Listen;

    private sealed record Cup(string Picture, float Size, Ease Turn, string? Note)
    {
        /// <summary>
        /// The defaults that stand in for an unreadable file. The tests know by the picture "plain"
        /// that nothing of the file was taken over.
        /// </summary>
        public Cup() : this("plain", 1, default, null) { }
    }

    private sealed record Shelf(Dictionary<string, Saucer> Saucers)
    {
        public Shelf() : this([]) { }
    }

    /// <summary>
    /// Has no parameterless constructor, so there is no default for Picture; Size may be left out,
    /// as the last read shows.
    /// </summary>
    private sealed record Saucer(string Picture, float Size);

    public void Dispose()
    {
        Log.Written -= Listen;
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Comments_and_commas_too_many_do_no_harm()
    {
        Assert.Equal("blue", Read<Cup>("{\n // Mine\n \"picture\": \"blue\", /* large */ \"size\": 3,\n}").Picture);
        Assert.Empty(errors);
    }

    [Theory]
    [InlineData("{\n \"picture\": \"blue\",\n \"sise\": 3 }", 3)]
    [InlineData("{\n \"picture\": \"blue\",\n \"picture\": \"red\" }", 3)]
    [InlineData("{\n \"size\": \"large\" }", 2)]
    [InlineData("{\n \"turn\": \"Sideways\" }", 2)]
    [InlineData("{\n \"picture\": ", 2)]
    public void An_error_names_file_and_line(string text, int line)
    {
        // In the first row "blue" is sound and stands before the misspelt key, yet "plain" comes
        // back: one error discards the whole file.
        Assert.Equal("plain", Read<Cup>(text).Picture);
        Assert.StartsWith($"Mend assets/cup.json, line {line}: ", Assert.Single(errors));
    }

    [Fact]
    public void What_a_thing_cant_do_without_must_be_told()
    {
        Assert.Empty(Read<Shelf>("{ \"saucers\": {\n \"mine\": { \"size\": 2 } } }").Saucers);
        Assert.Contains("picture", Assert.Single(errors));
        Assert.Single(Read<Shelf>("{ \"saucers\": {\n \"mine\": { \"picture\": \"blue\" } } }").Saucers);
    }

    [Fact]
    public void A_missing_or_unsound_file_is_told_too()
    {
        Assert.Equal("plain", DataFile.Read<Cup>("none.json", assets: new(folder)).Picture);
        // Sound JSON, refused only by the check that Size is above 0.
        File.WriteAllText(Path.Combine(folder, "cup.json"), "{ \"picture\": \"blue\", \"size\": 0 }");
        Assert.Equal("plain", DataFile.Read<Cup>("cup.json", static cup => cup.Size > 0, new(folder)).Picture);
        Assert.Equal(2, errors.Count);
    }

    private T Read<T>(string text) where T : class, new()
    {
        File.WriteAllText(Path.Combine(folder, "cup.json"), text);
        return DataFile.Read<T>("cup.json", assets: new(folder));
    }

    /// <summary>
    /// Log.Written is static, so entries from elsewhere may arrive too; the filter keeps them from
    /// upsetting the counts.
    /// </summary>
    private void Listen(LogEntry entry)
    {
        if (entry.Level == LogLevel.Error && entry.Text.Contains(".json", StringComparison.Ordinal)) errors.Add(entry.Text);
    }
}
