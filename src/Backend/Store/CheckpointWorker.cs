using Infrastructure.Logging;
using Microsoft.Data.Sqlite;

namespace Backend.Store;

/// Flushes the write-ahead log, moves it into the world's file and makes backups. Does this on a worker thread, since it must wait for the disk.
sealed class CheckpointWorker(SqliteConnection connection, WriteAheadLogFlusher flush) : IDisposable
{
    const int LongestLog = 4 << 20;
    static readonly TimeSpan betweenCopies = TimeSpan.FromHours(1);

    readonly Lock gate = new();
    (DateTime, long) left = FileStamp(connection.DataSource);
    long bytesSinceCheckpoint;
    DateTime? copied;
    bool isClosed;
    volatile bool isLost;

    /// Completes as soon as everything committed so far is safely on the disk. Fails if that isn't certain.
    public Task Flushed => isLost ? Task.FromException(new IOException($"{Path} has been removed or replaced.")) : flush.Flushed;

    /// True if the database file with the data of all online players was removed or replaced, or the disk has failed. While the worker thread is writing,
    /// returns the last known answer.
    public bool IsLost
    {
        get
        {
            if (isLost || !gate.TryEnter()) return isLost;        // the worker thread holds the lock while it writes
            try { return isLost = !isClosed && (flush.Flushed.IsFaulted || !OperatingSystem.IsWindows() && (IsOther || !File.Exists($"{Path}-wal"))); }
            finally { gate.Exit(); }
        }
    }

    /// True if another file was put in place of the online world's database file.
    public bool IsReplaced => IsLost && IsOther && File.Exists(Path);

    bool IsOther => left != FileStamp(Path);
    string Path => connection.DataSource;

    /// Called after each commit to the database with the bytes written. Moves the write-ahead log into the database file only now and then, because the first
    /// commit after that must wait for the disk.
    public void OnCommitted(long bytesWritten)
    {
        flush.Order();
        if ((bytesSinceCheckpoint += bytesWritten) < LongestLog) return;
        bytesSinceCheckpoint = 0;
        Order("PRAGMA wal_checkpoint(PASSIVE)");
    }

    /// Moves the whole write-ahead log into the database file and empties it. Done in two steps, so that other connections only wait for the second.
    public void Empty() => Order("PRAGMA wal_checkpoint(PASSIVE); PRAGMA wal_checkpoint(TRUNCATE)");

    /// Makes a backup of the world's file if the time of the last one differs from the current time by an hour or more, so that a changed clock doesn't
    /// prevent backups. Calls onDamage if the file turns out to be damaged.
    public void Copy(DateTime now, Action onDamage)
    {
        copied ??= StoreBackups.LastTime(Path);
        if (copied is { } last && (now - last).Duration() < betweenCopies) return;
        copied = now;
        Begin(() =>
        {
            if (!StoreBackups.TryMake(connection, now)) onDamage();
        });
    }

    public void DeleteCopies()
    {
        copied = null;
        lock (gate) StoreBackups.DeleteAll(Path);
    }

    public void Dispose()
    {
        lock (gate)
        {
            isClosed = true;
            flush.Dispose();
            connection.Dispose();
        }
    }

    void Order(string sql) => Begin(() =>
    {
        using var command = new SqliteCommand(sql, connection);
        command.ExecuteNonQuery();
    });

    void Begin(Action work) => Task.Run(() =>
    {
        lock (gate)
        {
            if (isClosed || IsLost) return;
            try { work(); }
            catch (Exception e) when (e is SqliteException or IOException or UnauthorizedAccessException)
            {
                VududuzLogger.LogWarning($"The backend's file is neither moved on nor copied: {e.Message}");
            }
            left = FileStamp(Path);
        }
    });

    /// Time of the last change and length, which identify the file: only this program writes to it, so a difference means that it was replaced.
    static (DateTime, long) FileStamp(string path) => new FileInfo(path) is { Exists: true } file ? (file.LastWriteTimeUtc, file.Length) : default;
}
