using Infrastructure.Device;
using Infrastructure.Logging;
using Infrastructure.Storage;
using Microsoft.Data.Sqlite;

namespace Backend.Store;

/// Opens the store. That reads the whole file once, so it belongs on a worker.
public static class StoreFile
{
    const int Corrupt = 11, NotADatabase = 26;
    const string Settings = "PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL; PRAGMA wal_autocheckpoint = 0; PRAGMA secure_delete = OFF";

    /// Beside the save, but in a folder of its own. Several save folders that name the same file are several devices.
    public static string UsualPath => Environment.GetEnvironmentVariable("THORNVALE_BACKEND") is { Length: > 0 } path
        ? Path.GetFullPath(path)
        : Path.Combine(VududuzAndroidUtils.FilesDirPath, "online", "world.db");

    /// Empty, or with what stands in a file, which it leaves alone.
    public static BackendStore InMemory(string? copyOf = null)
    {
        var memory = Connect(":memory:");
        if (copyOf == null) return new(memory, checkpoints: null);
        using var file = Connect(copyOf);
        file.BackupDatabase(memory);
        return new(memory, checkpoints: null);
    }

    /// A damaged file is put aside, and a new one begun.
    public static BackendStore Open(string path)
    {
        try { return OpenSound(path); }
        catch (SqliteException e) when (e.SqliteErrorCode is Corrupt or NotADatabase)
        {
            VududuzLogger.LogReportedException(e, "The backend's file is put aside");
            foreach (var ending in (string[])["-wal", "-shm", ""])
                if (File.Exists(path + ending)) File.Move(path + ending, $"{path}.damaged{ending}", overwrite: true);
            return OpenSound(path);
        }
    }

    static BackendStore OpenSound(string path)
    {
        CreateForItsUserOnly(path);
        SqliteConnection? main = null, worker = null;
        try
        {
            main = Connect(path);
            using (var settings = new SqliteCommand(Settings, main)) settings.ExecuteNonQuery();
            using (var check = new SqliteCommand("PRAGMA quick_check(1)", main))
                if (check.ExecuteScalar() is string verdict and not "ok") throw new SqliteException(verdict, Corrupt);
            using (var proof = new SqliteCommand("BEGIN IMMEDIATE; ROLLBACK", main)) proof.ExecuteNonQuery();          // whoever holds the file still lets others read
            worker = Connect(path);
            return new(main, new(worker));
        }
        catch
        {
            main?.Dispose();
            worker?.Dispose();
            throw;
        }
    }

    /// The log and its index get the rights of the file.
    static void CreateForItsUserOnly(string path)
    {
        if (File.Exists(path)) return;
        Disk.CreateFolder(Path.GetDirectoryName(path)!);
        var options = new FileStreamOptions { Mode = FileMode.OpenOrCreate, Access = FileAccess.Write, Share = FileShare.ReadWrite };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        File.Open(path, options).Dispose();
    }

    static SqliteConnection Connect(string source)
    {
        var connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = source, Pooling = false, DefaultTimeout = 1 }.ToString());
        connection.Open();
        return connection;
    }
}
