using Infrastructure.Logging;
using Microsoft.Win32.SafeHandles;

namespace Backend.Store;

/// Flushes the write-ahead log to the disk on a worker thread. One flush serves all commits since the last one.
sealed class WriteAheadLogFlusher(string log) : IDisposable
{
    readonly Lock gate = new();
    readonly SafeFileHandle file = File.OpenHandle(log, FileMode.Open, FileAccess.ReadWrite, FileShare.ReadWrite | FileShare.Delete);
    TaskCompletionSource? underWay, next;

    /// Completes as soon as everything committed so far is safely on the disk. Fails if that isn't certain.
    public Task Flushed
    {
        get
        {
            lock (gate) return (next ?? underWay)?.Task ?? Task.CompletedTask;
        }
    }

    /// Requests that the log is flushed to the disk. Called after each commit.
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
        try { Flushed.Wait(); }
        catch (AggregateException) { }                            // already reported by the task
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
                    underWay.SetException(e);                     // the error is permanent: data that the system has dropped never reaches the disk
                }
                return;
            }
        }
    }
}
