namespace Server;

/// Token bucket: holds up to `atOnce` tokens and refills at `perSecond`. Can become negative, so that expensive work delays the next calls.
sealed class TokenBucket
{
    readonly double atOnce, perSecond;
    readonly TimeProvider clock;
    readonly Lock gate = new();
    double left;
    long since;

    public TokenBucket(double atOnce, double perSecond, TimeProvider clock)
        => (this.atOnce, this.perSecond, this.clock, left, since) = (atOnce, perSecond, clock, atOnce, clock.GetTimestamp());

    public double Left => Take(0);
    public bool IsFull => Left >= atOnce;

    /// Takes a token from the bucket, which limits how often something may be done. False if none is available.
    public bool TryTakeOne()
    {
        lock (gate)
        {
            if (Left < 1) return false;
            Take(1);
            return true;
        }
    }

    /// Waits until a token is available and takes it. The tokens limit how often a client may do something.
    public async Task TakeOne(CancellationToken cancellationToken)
    {
        while (!TryTakeOne()) await Task.Delay(TimeSpan.FromSeconds(Math.Clamp((1 - Left) / perSecond, .001, 60)), clock, cancellationToken);
    }

    public double Take(double amount)
    {
        lock (gate)
        {
            var now = clock.GetTimestamp();
            left = Math.Min(atOnce, left + perSecond * clock.GetElapsedTime(since, now).TotalSeconds) - amount;
            since = now;
            return left;
        }
    }
}
