using Infrastructure.Logging;
using Microsoft.Data.Sqlite;

namespace Backend.Store;

/// Moves the write-ahead log into the file on a worker: that is where the disk is waited for.
sealed class Checkpoints(SqliteConnection connection) : IDisposable
{
    readonly Lock gate = new();
    bool isAsked, isClosed;

    public void Ask()
    {
        if (!Interlocked.Exchange(ref isAsked, true)) Task.Run(Run);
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
            isAsked = false;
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
