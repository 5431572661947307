namespace Engine;

/// Tasks that wait for a certain moment of a frame.
sealed class FrameWaitQueue
{
    readonly List<Wait> newWaits = [], waiting = [], finished = [];

    public Task Add(Func<bool> isDue, CancellationToken token)
    {
        if (token.IsCancellationRequested) return Task.FromCanceled(token);
        var wait = new Wait(isDue, token);
        lock (newWaits) newWaits.Add(wait);                           // other threads may add tasks, too
        return wait.Task;
    }

    /// Called once per frame. Completes the waiting tasks whose conditions are met. Tasks that begin to wait meanwhile are checked in the next frame.
    public void Resume()
    {
        lock (newWaits)
        {
            waiting.AddRange(newWaits);
            newWaits.Clear();
        }
        var kept = 0;
        for (var i = 0; i < waiting.Count; i++)
            if (waiting[i].IsOver()) finished.Add(waiting[i]);
            else waiting[kept++] = waiting[i];
        waiting.RemoveRange(kept, waiting.Count - kept);
        foreach (var wait in finished) wait.End();
        finished.Clear();
    }

    sealed class Wait(Func<bool> isDue, CancellationToken token)
    {
        readonly TaskCompletionSource done = new();
        Exception? error;

        public Task Task => done.Task;

        /// True if the waiting task can continue, because its condition is met or it was cancelled. An exception thrown by the condition is passed on to the
        /// task.
        public bool IsOver()
        {
            try { return token.IsCancellationRequested || isDue(); }
            catch (Exception e) { error = e; return true; }
        }

        public void End()
        {
            if (error is not null) done.TrySetException(error);
            else if (token.IsCancellationRequested) done.TrySetCanceled(token);
            else done.TrySetResult();
        }
    }
}
