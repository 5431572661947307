using Infrastructure.Logging;

namespace Server;

/// Executes work on a single thread. The client with the least recent usage is served first, so that nobody has to wait for clients with many requests.
sealed class FairWorkerThread : IDisposable
{
    readonly PriorityQueue<Work, (double Had, long Number)> waiting = new();
    readonly Thread thread;
    long count;
    bool isClosed;

    public FairWorkerThread(string name)
    {
        thread = new(Run) { Name = name, IsBackground = true };
        thread.Start();
    }

    /// Adds work to the queue. `quota` belongs to the client that has requested it; the client with the least recent usage is served first. Work without a
    /// client has the highest priority. Ignored after Dispose.
    public void Post(Action action, ClientQuota? quota = null)
    {
        lock (waiting)
        {
            if (isClosed) return;
            Enqueue(new(action, quota, count++));
            Monitor.Pulse(waiting);
        }
    }

    public Task<T> Do<T>(Func<T> action, ClientQuota? quota = null)
    {
        var done = new TaskCompletionSource<T>(TaskCreationOptions.RunContinuationsAsynchronously);
        Post(() =>
        {
            try { done.SetResult(action()); }
            catch (Exception e) { done.SetException(e); }
        }, quota);
        return done.Task;
    }

    /// Accepts no more work, and waits until everything that was passed to Post is done.
    public void Dispose()
    {
        lock (waiting)
        {
            isClosed = true;
            Monitor.Pulse(waiting);
        }
        thread.Join();
    }

    void Run()
    {
        while (Next() is var (action, clientQuota, _))
        {
            var start = TimeProvider.System.GetTimestamp();
            try { action(); }
            catch (Exception e) { VududuzLogger.LogReportedException(e, thread.Name ?? ""); }
            clientQuota?.Charge(TimeProvider.System.GetElapsedTime(start));
        }
    }

    Work? Next()
    {
        lock (waiting)
        {
            while (true)
            {
                if (!waiting.TryDequeue(out var next, out var place))
                {
                    if (isClosed) return null;
                    Monitor.Wait(waiting);
                }
                else if (next.Guest?.RecentCalls > place.Had + 1) Enqueue(next);           // the client was served meanwhile, so its priority has changed
                else return next;
            }
        }
    }

    void Enqueue(Work work) => waiting.Enqueue(work, (work.Guest?.RecentCalls ?? 0, work.Number));

    sealed record Work(Action Action, ClientQuota? Guest, long Number);
}
