using Infrastructure.Logging;
using Microsoft.Data.Sqlite;

namespace Backend.Store;

/// Moves the write-ahead log into the file on a worker: that is where the disk is waited for.
sealed class Checkpoints(SqliteConnection connection) : IDisposable
{
    const int LongestLog = 4 << 20;

    readonly Lock gate = new();
    long unmoved;
    bool isClosed;

    /// Not after each write: the first one into an emptied log waits for the disk, too.
    public void Note(long bytesWritten)
    {
        if ((unmoved += bytesWritten) < LongestLog) return;
        unmoved = 0;
        Task.Run(Run);
    }

    public void Dispose()
    {
        lock (gate)
        {
            isClosed = true;
            connection.Dispose();
        }
    }

    void Run()
    {
        lock (gate)
        {
            if (isClosed) return;
            try
            {
                using var checkpoint = new SqliteCommand("PRAGMA wal_checkpoint(PASSIVE)", connection);
                checkpoint.ExecuteNonQuery();
            }
            catch (SqliteException e) { VududuzLogger.LogWarning($"The backend's log stays as it is: {e.Message}"); }
        }
    }
}
