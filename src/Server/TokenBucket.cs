namespace Server;

/// So much at once, and then so much in each second. What turns out to cost more than was asked for is taken all the same, and waited for.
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

    /// False while there is none.
    public bool TryTakeOne()
    {
        lock (gate)
        {
            if (Left < 1) return false;
            Take(1);
            return true;
        }
    }

    /// Over as soon as there is one.
    public async Task TakeOne(CancellationToken end)
    {
        while (!TryTakeOne()) await Task.Delay(TimeSpan.FromSeconds(Math.Clamp((1 - Left) / perSecond, .001, 60)), clock, end);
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
