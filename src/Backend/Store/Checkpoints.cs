using Infrastructure.Logging;
using Microsoft.Data.Sqlite;

namespace Backend.Store;

/// Moves the write-ahead log into the file on a worker, and copies it there: that is where the disk is waited for.
sealed class Checkpoints(SqliteConnection connection) : IDisposable
{
    const int LongestLog = 4 << 20;
    static readonly TimeSpan betweenCopies = TimeSpan.FromHours(1);

    readonly Lock gate = new();
    long unmoved;
    DateTime? copied;
    bool isClosed;

    /// Not after each write: the first one into an emptied log waits for the disk, too.
    public void Note(long bytesWritten)
    {
        if ((unmoved += bytesWritten) < LongestLog) return;
        unmoved = 0;
        Order("PRAGMA wal_checkpoint(PASSIVE)");
    }

    /// Nothing stays in the log either. It is moved first, so that nobody waits for long while it is emptied.
    public void Empty() => Order("PRAGMA wal_checkpoint(PASSIVE); PRAGMA wal_checkpoint(TRUNCATE)");

    /// Once an hour, whichever way the clock goes.
    public void Copy(DateTime now, Action onDamage)
    {
        copied ??= StoreCopies.LastTime(connection.DataSource);
        if (copied is { } last && (now - last).Duration() < betweenCopies) return;
        copied = now;
        Begin(() =>
        {
            if (!StoreCopies.TryMake(connection, now)) onDamage();
        });
    }

    public void DeleteCopies()
    {
        copied = null;
        lock (gate) StoreCopies.DeleteAll(connection.DataSource);
    }

    public void Dispose()
    {
        lock (gate)
        {
            isClosed = true;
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
            if (isClosed) return;
            try { work(); }
            catch (Exception e) when (e is SqliteException or IOException or UnauthorizedAccessException)
            {
                VududuzLogger.LogWarning($"The backend's file is neither moved on nor copied: {e.Message}");
            }
        }
    });
}
