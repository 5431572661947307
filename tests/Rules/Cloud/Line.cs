namespace Tests.Cloud;

/// The way between a device and the cloud. While it is silent, questions and answers wait on it.
sealed class Line(SynchronizationContext synchronizationContext) : SynchronizationContext
{
    readonly List<(SendOrPostCallback Work, object? State)> held = [];

    public bool IsSilent
    {
        get;
        set
        {
            field = value;
            if (value) return;
            foreach (var (work, state) in held) synchronizationContext.Post(work, state);
            held.Clear();
        }
    }

    /// What waits on it never arrives.
    public void Break()
    {
        held.Clear();
        IsSilent = false;
    }

    public override void Post(SendOrPostCallback work, object? state)
    {
        if (IsSilent) held.Add((work, state));
        else synchronizationContext.Post(work, state);
    }
}
