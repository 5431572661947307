/*
 * Queues actions from other threads and runs them in order on one background thread, which stays
 * in Run until Dispose closes the queue and the rest is done.
 */
using System.Collections.Concurrent;
using Infrastructure.Logging;

namespace Server;

/// Does one thing after another.
sealed class WorkThread : IDisposable
{
    readonly BlockingCollection<Action> work = [];
    readonly Thread thread;

    public WorkThread(string name)
    {
        thread = new(Run) { Name = name, IsBackground = true };
        thread.Start();
    }

    /// What comes after the end is not done any more.
    public void Post(Action action)
    {
        try { work.Add(action); }
        catch (InvalidOperationException) { }
    }

    public Task<T> Do<T>(Func<T> action)
    {
        // The caller's code after an await continues on another thread, so it can't hold up the
        // queue.
        var done = new TaskCompletionSource<T>(TaskCreationOptions.RunContinuationsAsynchronously);
        Post(() =>
        {
            try { done.SetResult(action()); }
            catch (Exception e) { done.SetException(e); }
        });
        return done.Task;
    }

    /// Ends what has been asked for.
    public void Dispose()
    {
        // Lets Run's loop end once the queue is empty. Calling this from the thread itself would
        // block forever, as it would wait for its own end.
        work.CompleteAdding();
        thread.Join();
    }

    void Run()
    {
        foreach (var action in work.GetConsumingEnumerable())
        {
            try { action(); }
            catch (Exception e) { VududuzLogger.LogReportedException(e, thread.Name ?? ""); }
        }
    }
}
