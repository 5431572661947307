namespace Server;

/// So much at once, and then so much in each second. What turns out to cost more than was asked for is taken all the same, and waited for.
sealed class Allowance
{
    readonly double atOnce, perSecond;
    readonly TimeProvider clock;
    readonly Lock gate = new();
    double left;
    long since;

    public Allowance(double atOnce, double perSecond, TimeProvider clock) => (this.atOnce, this.perSecond, this.clock, left, since) = (atOnce, perSecond, clock, atOnce, clock.GetTimestamp());

    public double Left => Change(0);
    public bool IsFull => Left >= atOnce;

    /// False while there isn't enough.
    public bool TryTake(double amount = 1)
    {
        lock (gate)
        {
            if (Change(0) < amount) return false;
            Change(-amount);
            return true;
        }
    }

    public void Take(double amount) => Change(-amount);

    double Change(double by)
    {
        lock (gate)
        {
            var now = clock.GetTimestamp();
            left = Math.Min(atOnce, left + perSecond * clock.GetElapsedTime(since, now).TotalSeconds + by);
            since = now;
            return left;
        }
    }
}
