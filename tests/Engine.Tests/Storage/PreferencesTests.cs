/*
 * Checks that preferences survive closing, a kill, damage to the file and a time when nothing can
 * be written. Most tests follow one path: write through one Preferences object, dispose or flush
 * it, disturb the files, then read through a new object on the same path. Reading through a new
 * object matters, because the old one could answer from memory. Each test has its own temporary
 * folder, which is deleted at the end.
 */
namespace Engine.Tests;

public sealed class PreferencesTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("preferences").FullName;
    private string FilePath => Path.Combine(folder, "preferences.db");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void EveryKindComesBackExactly()
    {
        float[] floats = [0.1f, -0f, float.NaN, float.Epsilon, float.MaxValue, float.NegativeInfinity];
        string[] texts = ["", "Größe 🐌", "a\0b", "'; DROP TABLE preference; --"];
        using (var written = new Preferences(FilePath))
        {
            written.SetInt("int", int.MinValue);
            for (int i = 0; i < floats.Length; i++)
                written.SetFloat("float" + i, floats[i]);
            for (int i = 0; i < texts.Length; i++)
                written.SetText("text" + i, texts[i]);
        }

        using var read = new Preferences(FilePath);
        Assert.Equal(int.MinValue, read.GetInt("int"));
        // Compared bit by bit, since == takes -0 for 0 and NaN for unequal to itself. The fallback
        // 7 is not among the values, so a lost entry shows.
        for (int i = 0; i < floats.Length; i++)
            Assert.Equal(BitConverter.SingleToInt32Bits(floats[i]), BitConverter.SingleToInt32Bits(read.GetFloat("float" + i, 7)));
        for (int i = 0; i < texts.Length; i++)
            Assert.Equal(texts[i], read.GetText("text" + i, "missing"));
        // A key that holds a text gives the fallback when asked for an int.
        Assert.Equal(5, read.GetInt("text0", 5));
    }

    [Fact]
    public void AKilledGameKeepsWhatWasFlushedAndNothingElse()
    {
        var killed = new Preferences(FilePath);
        killed.SetInt("coins", 10);
        killed.SetInt("gone", 1);
        Assert.True(killed.Flush());
        killed.Delete("gone");
        Assert.True(killed.Flush());
        // Not flushed before the files are copied, so the copy must still say 10.
        killed.SetInt("coins", 99);

        // What a kill leaves on the disk: the files as they are now, never closed. A safety copy may be half written.
        string left = Path.Combine(folder, "left");
        Directory.CreateDirectory(left);
        // The -shm file is only SQLite's shared index of the write-ahead log and is rebuilt from
        // it; the log itself has to come along, as it may hold flushed changes.
        foreach (string file in Directory.GetFiles(folder).Where(file => !file.EndsWith("-shm") && !file.Contains(".new")))
            File.Copy(file, Path.Combine(left, Path.GetFileName(file)));
        using var next = new Preferences(Path.Combine(left, "preferences.db"));
        // Disposed only after the copy was made and opened, so that what closing writes can't
        // reach the copied files.
        killed.Dispose();

        Assert.Equal(10, next.GetInt("coins"));
        Assert.False(next.Has("gone"));
    }

    public static TheoryData<string> Damages => ["noise", "empty", "cut", "hole", "missing"];

    [Theory]
    [MemberData(nameof(Damages))]
    public void ADamagedFileGivesWayToTheLastGoodState(string damage)
    {
        // Disposing ends the writing before the damage is done. The 2000 entries also make the
        // file long enough for "hole", which clears up to byte 20480; AsSpan would throw on a
        // shorter one.
        using (var written = new Preferences(FilePath))
            for (int i = 0; i < 2000; i++)
                written.SetText("key" + i, "value" + i);
        Damage(damage);

        var log = new List<LogEntry>();
        Log.Written += log.Add;
        using (var read = new Preferences(FilePath))
        {
            Assert.Equal("value1234", read.GetText("key1234"));
            read.SetInt("after", 1);
        }
        // This makes a new delegate, but with the same target and method as the one added, so it
        // counts as equal and is removed.
        Log.Written -= log.Add;

        Assert.Contains(log, entry => entry.Level == LogLevel.Warning && entry.Text.Contains(FilePath));
        // A damaged file is set aside under a new name; a missing one leaves nothing to set aside.
        Assert.Equal(damage == "missing" ? 0 : 1, Directory.GetFiles(folder, "*.damaged-*").Length);
        using var again = new Preferences(FilePath);
        Assert.Equal(1, again.GetInt("after"));
    }

    [Fact]
    public void WithoutAnyGoodStateTheGameStartsAnewAndSaves()
    {
        File.WriteAllText(FilePath, new string('x', 5000));
        // The safety copy is spoilt as well, so there is no good state left to return to.
        File.WriteAllText(FilePath + ".copy", new string('y', 5000));
        using (var fresh = new Preferences(FilePath))
        {
            Assert.False(fresh.Has("coins"));
            fresh.SetInt("coins", 3);
        }
        using var again = new Preferences(FilePath);
        Assert.Equal(3, again.GetInt("coins"));
    }

    [Fact]
    public void WhatIsPlayedWhileNothingCanBeSavedIsSavedOnceItCan()
    {
        // Something that nobody can write to stands where the file belongs.
        Directory.CreateDirectory(FilePath);
        // Opening must not throw although a directory stands at the path. The value stays in
        // memory through the failed flush, and the same object writes it once the directory is
        // gone.
        using (var preferences = new Preferences(FilePath))
        {
            preferences.SetInt("coins", 3);
            Assert.False(preferences.Flush());
            Assert.NotEqual(SavingTrouble.None, preferences.Trouble);

            Directory.Delete(FilePath);
            Assert.True(preferences.Flush());
            Assert.Equal(SavingTrouble.None, preferences.Trouble);
        }
        using var again = new Preferences(FilePath);
        Assert.Equal(3, again.GetInt("coins"));
    }

    [Fact]
    public void AStageSavesWithinASecondWithoutBeingAsked()
    {
        using var host = new QuietHost(dataFolder: folder);
        host.Stage.Preferences.SetText("name", "Blob");
        host.StepSeconds(1);
        // Reads past Preferences, while the host is still running, to see what is really in the
        // file. Without pooling, disposing the connection lets go of the file, so the folder can
        // be deleted.
        using var file = new Microsoft.Data.Sqlite.SqliteConnection($"Data Source={FilePath};Pooling=False");
        file.Open();
        using var read = file.CreateCommand();
        read.CommandText = "SELECT value FROM preference WHERE key = 'name'";
        Assert.Equal("Blob", read.ExecuteScalar());
    }

    private void Damage(string how)
    {
        byte[] bytes = File.ReadAllBytes(FilePath);
        switch (how)
        {
            // A fixed seed gives the same noise on every run.
            case "noise": new Random(1).NextBytes(bytes); break;
            case "empty": bytes = []; break;
            case "cut": bytes = bytes[..(bytes.Length / 2)]; break;
            case "hole": bytes.AsSpan(4096 * 3, 8192).Clear(); break;
            case "missing": File.Delete(FilePath); return;
        }
        File.WriteAllBytes(FilePath, bytes);
    }
}
