using Infrastructure.Device;
using Infrastructure.Logging;
using Infrastructure.Storage;
using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Backend.Store;

/// Opens the server's database. That reads the whole file once, so it belongs on a worker thread.
public static class BackendStoreFactory
{
    // These errors say nothing about the file itself: they come from another program, the memory or the disk.
    const int Busy = 5, Locked = 6, NoMemory = 7, ReadOnly = 8, Interrupted = 9, DiskTrouble = 10, Full = 13, CantOpen = 14;
    const int Failed = 1, Corrupt = 11, NoDatabase = 26;

    /// The log must never be moved automatically: a server ends if another program does that. auto_vacuum works only before the first table is created.
    const string Settings = """
        PRAGMA wal_autocheckpoint = 0; PRAGMA auto_vacuum = INCREMENTAL; PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL; PRAGMA secure_delete = FAST
        """;

    /// The usual path of the online world's database file, in a folder beside the save.
    public static string DefaultPath => Environment.GetEnvironmentVariable("THORNVALE_BACKEND") is { Length: > 0 } path
        ? Path.GetFullPath(path)
        : Path.Combine(VududuzAndroidUtils.FilesDirPath, "online", "world.db");

    /// Opens a server database in memory: an empty one, or a copy of a file, which isn't changed.
    public static BackendStore InMemory(string? copyOf = null)
    {
        var memory = Connect(":memory:");
        if (copyOf == null) return new(memory, checkpointWorker: null);
        using var connection = Connect(copyOf);
        connection.BackupDatabase(memory);
        return new(memory, checkpointWorker: null);
    }

    /// Opens the file of a single-player world, which no other game or server can open meanwhile. If it is damaged, moves it aside and takes the newest sound
    /// copy, or begins a new world.
    public static BackendStore Open(string path)
    {
        var folderLock = FolderLock.TryTake(Path.GetDirectoryName(path)!) ?? throw new IOException($"Another program plays in the world of {path}.");
        try
        {
            var store = OpenOrReplace(path);
            store.Lock = folderLock;
            return store;
        }
        catch
        {
            folderLock.Dispose();
            throw;
        }
    }

    /// Opens the server's database file. Throws if it is damaged, or if it is missing while copies of it exist, and changes nothing then.
    public static BackendStore OpenIntact(string path)
    {
        if (new FileInfo(path) is not { Exists: true, Length: > 0 } && StoreBackups.NewestIntact(path) is { } copy) throw new CorruptStoreException(path, copy);
        CreateForItsUserOnly(path);
        SqliteConnection? main = null, worker = null;
        try
        {
            main = Connect(path);
            if (raw.sqlite3_db_readonly(main.Handle, "main") == 1) throw new UnauthorizedAccessException($"{path} can be read, but not written.");
            using (var settings = new SqliteCommand(Settings, main)) settings.ExecuteNonQuery();
            if (!IsIntact(main)) throw new CorruptStoreException(path, StoreBackups.NewestIntact(path));
            // fails if another program has locked the file, though reading would still work
            using (var probe = new SqliteCommand("BEGIN IMMEDIATE; ROLLBACK", main)) probe.ExecuteNonQuery();
            AllowSmallSteps(main);
            worker = Connect(path);
            return new(main, new(worker, new(path + "-wal")));
        }
        catch (Exception e)
        {
            main?.Dispose();
            worker?.Dispose();
            if (e is SqliteException { SqliteErrorCode: Corrupt or NoDatabase }) throw new CorruptStoreException(path, StoreBackups.NewestIntact(path));
            throw;
        }
    }

    static BackendStore OpenOrReplace(string path)
    {
        try { return OpenIntact(path); }
        catch (CorruptStoreException e)
        {
            VududuzLogger.LogReportedException(e, "The backend's file is put aside");
            StoreBackups.PutAside(path, "damaged");
            if (e.Copy != null) File.Copy(e.Copy, path);
            return OpenIntact(path);
        }
    }

    /// Opens an existing database file for a short task. Another program can use it meanwhile, and remains the only one that moves its log and makes copies.
    public static BackendStore OpenBeside(string path)
    {
        var connection = Connect(path);
        try
        {
            using (var settings = new SqliteCommand("PRAGMA wal_autocheckpoint = 0; PRAGMA synchronous = FULL", connection)) settings.ExecuteNonQuery();
            if (!IsIntact(connection)) throw new CorruptStoreException(path, StoreBackups.NewestIntact(path));
            return new(connection, checkpointWorker: null);
        }
        catch
        {
            connection.Dispose();
            throw;
        }
    }

    /// Free space on the disk of this file, in bytes. long.MaxValue if it can't be determined.
    public static long FreeSpaceBeside(string path)
        => VududuzAndroidUtils.GetFreeDiskSpace(Path.GetDirectoryName(path)!) is >= 0 and var capacity ? capacity : long.MaxValue;

    /// Throws if the file is sound, but its tables are those of a newer version.
    internal static bool IsIntact(string path)
    {
        try
        {
            using var connection = Connect(path);
            return IsIntact(connection);
        }
        catch (SqliteException) { return false; }
    }

    /// Creates the database file with access for its owner only. SQLite gives its log and index files the same rights.
    internal static void CreateForItsUserOnly(string path)
    {
        if (File.Exists(path)) return;
        Disk.CreateFolder(Path.GetDirectoryName(path)!);
        var options = new FileStreamOptions { Mode = FileMode.OpenOrCreate, Access = FileAccess.Write, Share = FileShare.ReadWrite };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        File.Open(path, options).Dispose();
    }

    internal static SqliteConnection Connect(string source)
    {
        var connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = source, Pooling = false, DefaultTimeout = 1 }.ToString());
        connection.Open();
        RecordChecksums.RegisterFunctions(connection);
        return connection;
    }

    static bool IsIntact(SqliteConnection connection)
    {
        using var check = new SqliteCommand("PRAGMA integrity_check(1)", connection);
        try { return check.ExecuteScalar() is "ok" && RecordChecksums.AreValid(connection); }
        catch (SqliteException e) when (e.SqliteErrorCode == Failed) { return false; }          // the index of names can't read a damaged record
    }

    /// Converts a database file of an older version once, so that unused space can later be returned to the disk in small steps.
    static void AllowSmallSteps(SqliteConnection connection)
    {
        const long Incremental = 2;
        using var setting = new SqliteCommand("PRAGMA auto_vacuum", connection);
        if (setting.ExecuteScalar() is Incremental) return;
        try
        {
            using var rewrite = new SqliteCommand("VACUUM", connection);
            rewrite.ExecuteNonQuery();
        }
        // another program is reading the file, or the disk is full
        catch (SqliteException e) { VududuzLogger.LogWarning($"{connection.DataSource} is as it was: {e.Message}"); }
    }

    /// True if a failed change can come from damaged records, so that the next transaction has to look for them.
    internal static bool MayBeDamage(SqliteException e) =>
        e.SqliteErrorCode is not (Busy or Locked or NoMemory or ReadOnly or Interrupted or DiskTrouble or Full or CantOpen);
}

/// <param name="copy">The path of the newest undamaged backup of the world. Null if there is none.</param>
public sealed class CorruptStoreException(string path, string? copy) : IOException($"The world in {path} is damaged.")
{
    public string? Copy => copy;
}

public sealed class NewerStoreException(string path) : IOException($"The world in {path} is from a newer version of the game.");
