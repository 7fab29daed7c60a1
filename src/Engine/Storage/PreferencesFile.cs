using Microsoft.Data.Sqlite;

namespace Engine;

/// <summary>
/// One small table on disk, and beside it a good copy that steps in when the table is found damaged.
/// Commits go to the write-ahead log, which outlives a killed game without waiting for the disk;
/// what does wait (bringing the log home, renewing the copy) runs beside the game.
/// </summary>
internal sealed class PreferencesFile(string path) : IDisposable
{
    private const int SqliteCorrupt = 11;
    private const int SqliteNotADatabase = 26;

    private static readonly TimeSpan BetweenUpkeeps = TimeSpan.FromSeconds(10);

    private readonly string copyPath = path + ".copy";
    private SqliteConnection? connection;
    private SqliteCommand put = null!;
    private SqliteCommand delete = null!;
    private Task upkeep = Task.CompletedTask;
    private long lastUpkeep;
    private bool changedSinceUpkeep;

    public Dictionary<string, PreferenceValue> Load()
    {
        try
        {
            return OpenGoodState();
        }
        catch (Exception e) when (e is SqliteException or IOException or UnauthorizedAccessException)
        {
            Close();
            Log.Exception(e, $"Nothing will be saved: make {path} readable and writable, then start again.");
            return [];
        }
    }

    public bool Write(IReadOnlyCollection<string> changed, IReadOnlyDictionary<string, PreferenceValue> values)
    {
        if (connection == null)
            return false;
        try
        {
            try
            {
                WriteRows(changed, values);
            }
            catch (SqliteException e) when (IsDamage(e))
            {
                ReplaceDamaged(e, values);
            }
        }
        catch (Exception e) when (e is SqliteException or IOException or UnauthorizedAccessException)
        {
            Log.Exception(e, $"Not saved yet; the next save tries again. Check the free space and the rights of {path}.");
            return false;
        }
        changedSinceUpkeep = true;
        if (upkeep.IsCompleted && Environment.TickCount64 - lastUpkeep > BetweenUpkeeps.TotalMilliseconds)
            StartUpkeep();
        return true;
    }

    public void Dispose()
    {
        if (connection == null)
            return;
        upkeep.Wait();
        if (changedSinceUpkeep)
            Upkeep();
        Close();
    }

    private Dictionary<string, PreferenceValue> OpenGoodState()
    {
        if (!File.Exists(path) && File.Exists(copyPath))
            return OpenCopy("is missing");
        try
        {
            return OpenAndRead(mustHaveTable: File.Exists(copyPath));
        }
        catch (Exception e) when (IsDamage(e))
        {
            return OpenCopy($"is damaged ({e.Message}) and was kept as {SetAside(path)}");
        }
    }

    private Dictionary<string, PreferenceValue> OpenCopy(string whatHappened)
    {
        if (File.Exists(copyPath))
        {
            try
            {
                DeleteLogs();
                File.Copy(copyPath, path, overwrite: true);
                var values = OpenAndRead(mustHaveTable: true);
                Log.Warning($"{path} {whatHappened}. The last good copy is used.");
                return values;
            }
            catch (Exception e) when (IsDamage(e))
            {
                SetAside(path);
                File.Delete(copyPath);
            }
        }
        Log.Error($"{path} {whatHappened}. There is no good copy: the game starts anew.");
        return OpenAndRead(mustHaveTable: false);
    }

    private Dictionary<string, PreferenceValue> OpenAndRead(bool mustHaveTable)
    {
        connection = Connect();
        if (!mustHaveTable)
            Execute(connection, "CREATE TABLE IF NOT EXISTS preference (key TEXT PRIMARY KEY, kind INTEGER, value) WITHOUT ROWID");
        var values = ReadAll(connection);
        put = Prepare("INSERT OR REPLACE INTO preference VALUES ($key, $kind, $value)", "$key", "$kind", "$value");
        delete = Prepare("DELETE FROM preference WHERE key = $key", "$key");
        changedSinceUpkeep = !File.Exists(copyPath);
        return values;
    }

    private SqliteConnection Connect()
    {
        var settings = new SqliteConnectionStringBuilder { DataSource = path, Pooling = false, DefaultTimeout = 1 };
        var opened = new SqliteConnection(settings.ToString());
        try
        {
            opened.Open();
            Execute(opened, "PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL; PRAGMA wal_autocheckpoint = 0");
            return opened;
        }
        catch
        {
            opened.Dispose();
            throw;
        }
    }

    private static Dictionary<string, PreferenceValue> ReadAll(SqliteConnection connection)
    {
        using var command = connection.CreateCommand();
        command.CommandText = "PRAGMA integrity_check(1)";
        if (command.ExecuteScalar() is not "ok")
            throw new InvalidDataException("its pages don't fit together");
        if (!HasTable(connection))
            throw new InvalidDataException("it is empty");

        var values = new Dictionary<string, PreferenceValue>();
        command.CommandText = "SELECT key, kind, value FROM preference";
        using var rows = command.ExecuteReader();
        while (rows.Read())
            values[rows.GetString(0)] = ReadValue(rows);
        return values;
    }

    private static bool HasTable(SqliteConnection connection)
    {
        using var command = connection.CreateCommand();
        command.CommandText = "SELECT 1 FROM sqlite_schema WHERE name = 'preference'";
        return command.ExecuteScalar() != null;
    }

    private static PreferenceValue ReadValue(SqliteDataReader row) => ((PreferenceKind)row.GetInt32(1), row.GetValue(2)) switch
    {
        (PreferenceKind.Text, string text) => PreferenceValue.Of(text),
        (PreferenceKind.Int or PreferenceKind.Float, long bits) => new((PreferenceKind)row.GetInt32(1), (int)bits, null),
        _ => throw new InvalidDataException($"the value of {row.GetString(0)} makes no sense"),
    };

    private void WriteRows(IReadOnlyCollection<string> keys, IReadOnlyDictionary<string, PreferenceValue> values)
    {
        using var transaction = connection!.BeginTransaction();
        put.Transaction = delete.Transaction = transaction;
        foreach (string key in keys)
        {
            if (!values.TryGetValue(key, out var value))
            {
                delete.Parameters[0].Value = key;
                delete.ExecuteNonQuery();
                continue;
            }
            put.Parameters[0].Value = key;
            put.Parameters[1].Value = (int)value.Kind;
            put.Parameters[2].Value = value.Text ?? (object)value.Bits;
            put.ExecuteNonQuery();
        }
        transaction.Commit();
    }

    /// <summary>Memory still has everything, so nothing is lost when the file breaks during the game.</summary>
    private void ReplaceDamaged(SqliteException damage, IReadOnlyDictionary<string, PreferenceValue> values)
    {
        Log.Warning($"{path} is damaged ({damage.Message}) and was kept as {SetAside(path)}. It is written anew.");
        OpenAndRead(mustHaveTable: false);
        WriteRows([.. values.Keys], values);
    }

    private void StartUpkeep()
    {
        lastUpkeep = Environment.TickCount64;
        changedSinceUpkeep = false;
        upkeep = Task.Run(Upkeep);
    }

    private void Upkeep()
    {
        try
        {
            using var own = Connect();
            RenewCopy(own);
            Execute(own, "PRAGMA wal_checkpoint(PASSIVE)");
        }
        catch (Exception e) when (e is SqliteException or IOException or UnauthorizedAccessException)
        {
            Log.Exception(e, $"The safety copy {copyPath} is out of date; check the free space.");
        }
    }

    private void RenewCopy(SqliteConnection own)
    {
        string fresh = copyPath + ".new";
        File.Delete(fresh);
        using (var command = own.CreateCommand())
        {
            command.CommandText = "VACUUM INTO $fresh";
            command.Parameters.AddWithValue("$fresh", fresh);
            command.ExecuteNonQuery();
        }
        using (var written = File.OpenWrite(fresh))
            written.Flush(flushToDisk: true);
        File.Move(fresh, copyPath, overwrite: true);
    }

    private string SetAside(string damaged)
    {
        Close();
        int number = 1;
        while (File.Exists($"{damaged}.damaged-{number}"))
            number++;
        string aside = $"{damaged}.damaged-{number}";
        File.Move(damaged, aside);
        DeleteLogs();
        return aside;
    }

    /// <summary>A log left behind would be played into whichever file comes to stand here next.</summary>
    private void DeleteLogs()
    {
        File.Delete(path + "-wal");
        File.Delete(path + "-shm");
    }

    private void Close()
    {
        connection?.Dispose();
        connection = null;
    }

    private SqliteCommand Prepare(string text, params string[] parameters)
    {
        var command = connection!.CreateCommand();
        command.CommandText = text;
        foreach (string name in parameters)
            command.Parameters.Add(new SqliteParameter(name, null));
        return command;
    }

    private static void Execute(SqliteConnection connection, string text)
    {
        using var command = connection.CreateCommand();
        command.CommandText = text;
        command.ExecuteNonQuery();
    }

    private static bool IsDamage(Exception e) =>
        e is InvalidDataException or SqliteException { SqliteErrorCode: SqliteCorrupt or SqliteNotADatabase };
}
