namespace Game.Saves.Files;

/// Writes saves on a background thread. Only the newest one is written, and writing is repeated if the disk fails. The thread ends after some idle time, so
/// that an abandoned game can be garbage collected.
sealed class SaveQueue : IDisposable
{
    const int QuickRetries = 3;
    static readonly TimeSpan timeout = TimeSpan.FromSeconds(30), shortDelay = TimeSpan.FromSeconds(0.2), idle = TimeSpan.FromSeconds(5);
    readonly Func<SaveSnapshot, bool> write;
    readonly Action<long, Exception?> onTried;
    readonly object gate = new();
    Thread? thread;
    SaveSnapshot? waiting;
    bool isWriting, isUrgent, isClosed;
    int failures;

    /// onTried is called on the background thread after each attempt to write, with the counter of the save and the error, if any. Not called if saving is
    /// blocked permanently.
    public SaveQueue(Func<SaveSnapshot, bool> write, Action<long, Exception?> onTried) => (this.write, this.onTried) = (write, onTried);

    public bool IsEmpty
    {
        get
        {
            lock (gate) return waiting == null && !isWriting;
        }
    }

    public void Put(SaveSnapshot snapshot)
    {
        lock (gate)
        {
            waiting?.Dispose();
            waiting = snapshot;
            Monitor.PulseAll(gate);
            if (thread != null || isClosed) return;
            thread = new(Run) { Name = "Saves", IsBackground = true };
            thread.Start();
        }
    }

    /// Waits until all queued saves are written. False if the disk fails repeatedly or the time limit is reached.
    public bool Finish(TimeSpan limit)
    {
        var end = Environment.TickCount64 + (long)limit.TotalMilliseconds;
        lock (gate)
        {
            (isUrgent, failures) = (true, 0);
            Monitor.PulseAll(gate);
            while (!IsEmpty && failures < QuickRetries && end - Environment.TickCount64 is > 0 and var left) Monitor.Wait(gate, (int)left);
            isUrgent = false;
            return IsEmpty;
        }
    }

    public void Dispose()
    {
        Thread? last;
        lock (gate)
        {
            (isClosed, last) = (true, thread);
            Monitor.PulseAll(gate);
        }
        last?.Join();
    }

    void Run()
    {
        while (Next() is { } snapshot)
        {
            Exception? exception = null;
            try
            {
                if (write(snapshot)) onTried(snapshot.savesCounter, null);
            }
            catch (Exception e)
            {
                onTried(snapshot.savesCounter, exception = e);
            }
            FinishWrite(snapshot, isRefused: exception != null);
        }
    }

    SaveSnapshot? Next()
    {
        lock (gate)
        {
            while (waiting == null && !isClosed && Monitor.Wait(gate, idle)) { }
            if (isClosed || waiting is not { } snapshot)
            {
                thread = null;
                return null;
            }
            waiting = null;
            isWriting = true;
            return snapshot;
        }
    }

    void FinishWrite(SaveSnapshot snapshot, bool isRefused)
    {
        lock (gate)
        {
            isWriting = false;
            if (isRefused) failures++;
            if (isRefused && waiting == null) waiting = snapshot;
            else snapshot.Dispose();
            Monitor.PulseAll(gate);
            if (isRefused && !isClosed) Monitor.Wait(gate, isUrgent ? shortDelay : timeout);
        }
    }
}
