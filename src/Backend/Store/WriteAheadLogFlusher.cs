using Infrastructure.Logging;
using Microsoft.Win32.SafeHandles;

namespace Backend.Store;

/// Brings the write-ahead log onto the disk on a worker: once for all that has been committed since the last time, so that many share one wait.
sealed class WriteAheadLogFlusher(string log) : IDisposable
{
    readonly Lock gate = new();
    readonly SafeFileHandle file = File.OpenHandle(log, FileMode.Open, FileAccess.ReadWrite, FileShare.ReadWrite | FileShare.Delete);
    TaskCompletionSource? underWay, next;

    /// Ends as soon as all that has been committed by now outlives a power cut. Fails if it may not.
    public Task Kept
    {
        get
        {
            lock (gate) return (next ?? underWay)?.Task ?? Task.CompletedTask;
        }
    }

    /// After each commit.
    public void Order()
    {
        lock (gate)
        {
            if (next != null || underWay is { Task.IsFaulted: true }) return;
            next = new(TaskCreationOptions.RunContinuationsAsynchronously);
            if (underWay == null) Task.Run(Flush);
        }
    }

    public void Dispose()
    {
        try { Kept.Wait(); }
        catch (AggregateException) { }                            // told already
        file.Dispose();
    }

    void Flush()
    {
        while (true)
        {
            lock (gate)
            {
                (underWay, next) = (next, null);
                if (underWay == null) return;
            }
            try
            {
                RandomAccess.FlushToDisk(file);
                underWay.SetResult();
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                VududuzLogger.LogReportedException(e, nameof(WriteAheadLogFlusher));
                lock (gate)
                {
                    next?.SetException(e);
                    next = null;
                    underWay.SetException(e);                     // for good: what the system has dropped never reaches the disk
                }
                return;
            }
        }
    }
}
