using Infrastructure.Logging;
using Microsoft.Data.Sqlite;

namespace Backend.Store;

/// Brings the write-ahead log onto the disk and moves it into the file on a worker, and copies it there: that is where the disk is waited for.
sealed class CheckpointWorker(SqliteConnection connection, WriteAheadLogFlusher flush) : IDisposable
{
    const int LongestLog = 4 << 20;
    static readonly TimeSpan betweenCopies = TimeSpan.FromHours(1);

    readonly Lock gate = new();
    (DateTime, long) left = FileStamp(connection.DataSource);
    long unmoved;
    DateTime? copied;
    bool isClosed;
    volatile bool isLost;

    /// Ends as soon as all that has been committed by now outlives a power cut. Fails if it may not.
    public Task Kept => isLost ? Task.FromException(new IOException($"{Path} has been removed or replaced.")) : flush.Kept;

    /// True when the file was removed or replaced, or the disk has failed: nothing more would last. Windows lets nobody touch an open file.
    public bool IsLost
    {
        get
        {
            if (isLost || !gate.TryEnter()) return isLost;        // the worker is just writing
            try { return isLost = !isClosed && (flush.Kept.IsFaulted || !OperatingSystem.IsWindows() && (IsOther || !File.Exists($"{Path}-wal"))); }
            finally { gate.Exit(); }
        }
    }

    /// Another file lies there now.
    public bool IsReplaced => IsLost && IsOther && File.Exists(Path);

    bool IsOther => left != FileStamp(Path);
    string Path => connection.DataSource;

    /// Called after each commit. The log isn't moved each time, since the first commit into an emptied log waits for the disk, too.
    public void Note(long bytesWritten)
    {
        flush.Order();
        if ((unmoved += bytesWritten) < LongestLog) return;
        unmoved = 0;
        Order("PRAGMA wal_checkpoint(PASSIVE)");
    }

    /// Empties the log, too. It is moved into the file first, so that nobody waits for long.
    public void Empty() => Order("PRAGMA wal_checkpoint(PASSIVE); PRAGMA wal_checkpoint(TRUNCATE)");

    /// Once an hour, whichever way the clock goes.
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
        using var order = new SqliteCommand(sql, connection);
        order.ExecuteNonQuery();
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

    /// By time and length the file is recognised: as nobody else writes to it, a change means that another file lies there.
    static (DateTime, long) FileStamp(string path) => new FileInfo(path) is { Exists: true } file ? (file.LastWriteTimeUtc, file.Length) : default;
}
