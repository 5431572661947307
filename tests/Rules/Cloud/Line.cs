namespace Tests.Cloud;

/// The connection between a device and the cloud. While it is silent, requests and answers wait.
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

    /// Discards all waiting requests and answers.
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
