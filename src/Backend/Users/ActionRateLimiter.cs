namespace Backend.Users;

/// Limits how often something may be done in a period.
static class ActionRateLimiter
{
    /// Counts one use of an action that is allowed at most `most` times within `span` milliseconds. `uses` holds the times of its uses. False if the limit
    /// was already reached.
    public static bool TryAcquire(List<long> uses, long now, long span, int most)
    {
        uses.RemoveAll(time => Math.Abs(now - time) >= span);
        if (uses.Count >= most) return false;
        uses.Add(now);
        return true;
    }
}
