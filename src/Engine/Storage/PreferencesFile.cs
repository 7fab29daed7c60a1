/*
 * Keeps the preferences in a SQLite table: Load reads all rows into memory once, and Write then
 * stores the changed keys, or the full set while no connection is open. Exceptions steer the way:
 * damage sets the file aside and falls back on the copy or on memory, while other failures set
 * Trouble and leave the next attempt to the caller. After a write, upkeep may run on a pool thread
 * with a connection of its own, sharing only the paths with the rest. Load has to come first,
 * because a Write without it would replace all rows with those it is given.
 */
using Microsoft.Data.Sqlite;

namespace Engine;

/// <summary>
/// One small table on disk, and beside it a good copy that steps in when the table is found damaged.
/// Commits go to the write-ahead log, which outlives a killed game without waiting for the disk;
/// what does wait (bringing the log home, renewing the copy) runs beside the game.
/// </summary>
internal sealed class PreferencesFile(string path) : IDisposable
{
    /// <summary>
    /// SQLite's own result codes, as SqliteErrorCode gives them.
    /// </summary>
    private const int SqliteReadOnly = 8;
    private const int SqliteCorrupt = 11;
    private const int SqliteNotADatabase = 26;
    private const int SqliteFull = 13;

    /// <summary>In bytes: the database wants more to open.</summary>
    private const long LittleRoom = 100_000;

    private static readonly TimeSpan BetweenUpkeeps = TimeSpan.FromSeconds(10);

    private readonly string copyPath = path + ".copy";
    /// <summary>
    /// Null while no file is open for writing, which Write takes as the sign to store everything
    /// and not just the changed keys. The two commands below belong to this connection, so Open
    /// makes them anew each time.
    /// </summary>
    private SqliteConnection? connection;
    private SqliteCommand put = null!;
    private SqliteCommand delete = null!;
    private Task upkeep = Task.CompletedTask;
    private long lastUpkeep;
    /// <summary>
    /// True while the copy lacks something that the table has; Dispose then does one more upkeep.
    /// </summary>
    private bool changedSinceUpkeep;

    /// <summary>Why the last attempt to write failed.</summary>
    public SavingTrouble Trouble { get; private set; }

    /// <exception cref="IOException">There is a state that can't be read. To begin anew would overwrite it.</exception>
    public Dictionary<string, PreferenceValue> Load()
    {
        try
        {
            return OpenGoodState();
        }
        catch (Exception e) when (IsFailure(e))
        {
            // Opening may have failed halfway. With the connection gone, the first Write tries to
            // open the file again and stores the full state.
            Close();
            ReportFailure(e);
            return ReadWithoutWriting();
        }
    }

    /// <summary>
    /// Returns false when nothing was committed; the caller must then keep its changed keys and
    /// hand them in again. A key in the changed ones that is absent from the values gets its row
    /// deleted.
    /// </summary>
    public bool Write(IReadOnlyCollection<string> changed, IReadOnlyDictionary<string, PreferenceValue> values)
    {
        try
        {
            try
            {
                if (connection == null)
                    WriteAnew(values);
                else
                    WriteRows(changed, values);
            }
            catch (Exception e) when (IsDamage(e))
            {
                // Inside the outer try, so that a failure while replacing the file is reported
                // like any other.
                ReplaceDamaged(e, values);
            }
        }
        catch (Exception e) when (IsFailure(e))
        {
            ReportFailure(e);
            // Opened while the disk was write-protected, it would stay so.
            if (e is SqliteException { SqliteErrorCode: SqliteReadOnly })
                Close();
            KeepUp();
            return false;
        }
        if (Trouble != SavingTrouble.None)
            Log.Message("Saving works again.");
        Trouble = SavingTrouble.None;
        // Set before KeepUp, which clears it again if it starts an upkeep that will include this
        // commit.
        changedSinceUpkeep = true;
        KeepUp();
        return true;
    }

    public void Dispose()
    {
        // An upkeep still running has the files open, and a second one beside it would work on the
        // same unfinished copy.
        upkeep.Wait();
        if (connection == null)
            return;
        if (changedSinceUpkeep)
            Upkeep();
        Close();
    }

    private Dictionary<string, PreferenceValue> OpenGoodState()
    {
        // Without this check SQLite would create an empty file at the path, although the copy
        // still has the state.
        if (!File.Exists(path) && File.Exists(copyPath))
            return OpenCopy("is missing");
        try
        {
            // A copy proves that there was a table once. A file of zero bytes opens as a valid,
            // empty database, so with a copy at hand it counts as damaged; without one it is a
            // first start, and the table is made.
            return OpenAndRead(mustHaveTable: File.Exists(copyPath));
        }
        catch (Exception e) when (IsDamage(e))
        {
            // SetAside runs while the message is put together, so the path is already free when
            // OpenCopy begins.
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
                // The bad copy now stands at the path too. It is kept under a number for
                // inspection and removed as a copy, so that the new start below finds neither.
                SetAside(path);
                File.Delete(copyPath);
            }
        }
        Log.Error($"{path} {whatHappened}. There is no good copy: the game starts anew.");
        return OpenAndRead(mustHaveTable: false);
    }

    private Dictionary<string, PreferenceValue> OpenAndRead(bool mustHaveTable)
    {
        Open(mustHaveTable);
        var values = ReadAll(connection!);
        // With no copy yet, one is due even if nothing gets written in this session.
        changedSinceUpkeep = !File.Exists(copyPath);
        return values;
    }

    private void Open(bool mustHaveTable)
    {
        connection = Connect();
        if (!mustHaveTable)
            Execute(connection, "CREATE TABLE IF NOT EXISTS preference (key TEXT PRIMARY KEY, kind INTEGER, value) WITHOUT ROWID");
        put = Prepare("INSERT OR REPLACE INTO preference VALUES ($key, $kind, $value)", "$key", "$kind", "$value");
        delete = Prepare("DELETE FROM preference WHERE key = $key", "$key");
    }

    /// <summary>For a disk that is full or write-protected.</summary>
    private Dictionary<string, PreferenceValue> ReadWithoutWriting()
    {
        // The main file goes first, since the copy may be older. A damaged file passes the turn to
        // the next, but an unreadable one stops the start. With neither file usable, the result is
        // empty.
        foreach (string file in new[] { path, copyPath }.Where(File.Exists))
        {
            try
            {
                return ReadOnly(file);
            }
            catch (Exception e) when (IsDamage(e))
            {
                Log.Warning($"{file} is damaged: {e.Message}");
            }
            catch (Exception e) when (IsFailure(e))
            {
                throw new IOException($"Your progress can't be read. Make {file} readable, then start again.", e);
            }
        }
        return [];
    }

    private static Dictionary<string, PreferenceValue> ReadOnly(string file)
    {
        try
        {
            // Alone, the database needs no file to share its log with others, so a full disk is no hindrance.
            return ReadAlone(file);
        }
        catch (SqliteException e) when (!IsDamage(e))
        {
            // The folder itself may refuse what SQLite needs beside the file, so the read is tried
            // again from a temporary folder. The log goes along under the matching name, or
            // commits not yet brought home would be missing.
            var elsewhere = Directory.CreateTempSubdirectory();
            try
            {
                string copy = Path.Combine(elsewhere.FullName, "preferences");
                File.Copy(file, copy);
                if (File.Exists(file + "-wal"))
                    File.Copy(file + "-wal", copy + "-wal");
                return ReadAlone(copy);
            }
            finally
            {
                elsewhere.Delete(recursive: true);
            }
        }
    }

    private static Dictionary<string, PreferenceValue> ReadAlone(string file)
    {
        using var alone = new SqliteConnection(Settings(file));
        alone.Open();
        // This has to precede the first read: only then does SQLite keep the log's index in memory
        // and not in a -shm file.
        Execute(alone, "PRAGMA locking_mode = EXCLUSIVE");
        return ReadAll(alone);
    }

    /// <summary>
    /// Without pooling, disposing a connection really closes the file, which moving or replacing it
    /// relies on. The timeout is in seconds.
    /// </summary>
    private static string Settings(string file) =>
        new SqliteConnectionStringBuilder { DataSource = file, Pooling = false, DefaultTimeout = 1 }.ToString();

    private SqliteConnection Connect()
    {
        var opened = new SqliteConnection(Settings(path));
        try
        {
            opened.Open();
            // Commits only append to the log, and with automatic checkpoints off none of them has
            // to bring it home; Upkeep does that.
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
        // Stops at the first fault found. Reading the whole file here finds damage at the start,
        // while the copy can still step in.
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

    /// <summary>
    /// SQLite hands back integers as 64 bits, so they are cut to the 32 that were stored. The float
    /// 1 is kept as 1065353216 with kind 1 and comes back with the same bits. A kind that doesn't
    /// fit its value makes the whole file count as damaged.
    /// </summary>
    private static PreferenceValue ReadValue(SqliteDataReader row) => ((PreferenceKind)row.GetInt32(1), row.GetValue(2)) switch
    {
        (PreferenceKind.Text, string text) => PreferenceValue.Of(text),
        (PreferenceKind.Int or PreferenceKind.Float, long bits) => new((PreferenceKind)row.GetInt32(1), (int)bits, null),
        _ => throw new InvalidDataException($"the value of {row.GetString(0)} makes no sense"),
    };

    private void WriteRows(IReadOnlyCollection<string> keys, IReadOnlyDictionary<string, PreferenceValue> values)
    {
        // Leaving without Commit rolls back, so a failure halfway through the keys stores none of
        // them.
        using var transaction = connection!.BeginTransaction();
        WriteRows(keys, values, transaction);
        transaction.Commit();
    }

    private void WriteRows(IEnumerable<string> keys, IReadOnlyDictionary<string, PreferenceValue> values, SqliteTransaction transaction)
    {
        // The commands outlive each transaction, and the library refuses to run one that doesn't
        // carry the connection's current transaction.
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
    }

    /// <summary>The file couldn't be opened before. Memory has all that was in it and what has been played since.</summary>
    private void WriteAnew(IReadOnlyDictionary<string, PreferenceValue> values)
    {
        try
        {
            Open(mustHaveTable: false);
            using var transaction = connection!.BeginTransaction();
            // Rows of keys that were deleted in memory meanwhile would otherwise come back at the
            // next start.
            Execute(connection, "DELETE FROM preference", transaction);
            WriteRows(values.Keys, values, transaction);
            transaction.Commit();
        }
        catch (Exception e) when (!IsDamage(e))
        {
            // Left open, the connection would send the next attempt to WriteRows, which stores
            // only changed keys in a table that may lack the rest. Damage is left to
            // ReplaceDamaged, whose SetAside closes too.
            Close();
            throw;
        }
    }

    /// <summary>Memory still has everything, so nothing is lost when the file breaks during the game.</summary>
    private void ReplaceDamaged(Exception damage, IReadOnlyDictionary<string, PreferenceValue> values)
    {
        Log.Warning($"{path} is damaged ({damage.Message}) and was kept as {SetAside(path)}. It is written anew.");
        WriteAnew(values);
    }

    private void ReportFailure(Exception e)
    {
        // The next attempts will fail alike.
        if (Trouble == SavingTrouble.None)
            Log.Exception(e, $"Nothing can be saved for now; it is tried again and again. Check the free space and the rights of {path}.");
        Trouble = IsFull(e) ? SavingTrouble.DiskIsFull : SavingTrouble.NotWritable;
    }

    private bool IsFull(Exception e)
    {
        if (e is SqliteException { SqliteErrorCode: SqliteFull })
            return true;
        try
        {
            // A disk with hardly any room can make SQLite fail with another code than "full", so
            // the free space decides as well. If it can't be found out, the trouble counts as
            // NotWritable.
            return new DriveInfo(Path.GetDirectoryName(path)!).AvailableFreeSpace < LittleRoom;
        }
        catch (Exception unknown) when (IsFailure(unknown))
        {
            return false;
        }
    }

    /// <summary>Also after a failure: once the log has been brought home, its room can be used anew.</summary>
    private void KeepUp()
    {
        // One upkeep at a time, and more than ten seconds from the start of one to the start of
        // the next.
        if (connection != null && upkeep.IsCompleted && Environment.TickCount64 - lastUpkeep > BetweenUpkeeps.TotalMilliseconds)
            StartUpkeep();
    }

    private void StartUpkeep()
    {
        lastUpkeep = Environment.TickCount64;
        // Cleared before the task starts, so that a write during the upkeep sets it again and
        // isn't forgotten.
        changedSinceUpkeep = false;
        upkeep = Task.Run(Upkeep);
    }

    private void Upkeep()
    {
        try
        {
            using var own = Connect();
            // PASSIVE brings home what it can without waiting for readers or writers. Whatever
            // stays in the log still reaches the copy, because VACUUM INTO reads all committed
            // rows.
            Execute(own, "PRAGMA wal_checkpoint(PASSIVE)");
            RenewCopy(own);
        }
        catch (Exception e) when (IsFailure(e))
        {
            Log.Exception(e, $"The safety copy {copyPath} is out of date; check the free space.");
        }
    }

    private void RenewCopy(SqliteConnection own)
    {
        string fresh = copyPath + ".new";
        // VACUUM INTO refuses a file that already has content, such as one left by an upkeep that
        // was cut off.
        File.Delete(fresh);
        using (var command = own.CreateCommand())
        {
            command.CommandText = "VACUUM INTO $fresh";
            command.Parameters.AddWithValue("$fresh", fresh);
            command.ExecuteNonQuery();
        }
        // On disk before it takes the copy's name, so that even a power cut leaves either the old
        // copy or the whole new one.
        using (var written = File.OpenWrite(fresh))
            written.Flush(flushToDisk: true);
        File.Move(fresh, copyPath, overwrite: true);
    }

    private string SetAside(string damaged)
    {
        Close();
        int number = 1;
        // Takes the first free number: with damaged-1 there, the file becomes damaged-2, and
        // earlier ones are kept.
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

    /// <summary>
    /// The parameters keep the order given here, and WriteRows fills them by index: 0 key, 1 kind,
    /// 2 value.
    /// </summary>
    private SqliteCommand Prepare(string text, params string[] parameters)
    {
        var command = connection!.CreateCommand();
        command.CommandText = text;
        foreach (string name in parameters)
            command.Parameters.Add(new SqliteParameter(name, null));
        return command;
    }

    private static void Execute(SqliteConnection connection, string text, SqliteTransaction? transaction = null)
    {
        using var command = connection.CreateCommand();
        command.CommandText = text;
        command.Transaction = transaction;
        command.ExecuteNonQuery();
    }

    private static bool IsFailure(Exception e) => e is SqliteException or IOException or UnauthorizedAccessException;

    /// <summary>
    /// Overlaps with IsFailure: a SqliteException for corruption is both, an InvalidDataException
    /// only this. Handlers for damage therefore have to come before those for failure.
    /// </summary>
    private static bool IsDamage(Exception e) =>
        e is InvalidDataException or SqliteException { SqliteErrorCode: SqliteCorrupt or SqliteNotADatabase };
}
