using System.Text.Json.Nodes;

namespace Backend.Users;

/// Limits how often something may be done in a period. The times are stored in the given record.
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

    /// Counts one use of the action `what`, which is allowed at most `most` times within `span` milliseconds. `record` stores the times of its uses. False if
    /// the limit was already reached.
    public static bool TryAcquire(JsonObject record, string what, long now, long span, int most)
    {
        long[] last = [.. (record[what]?.AsArray() ?? []).Select(time => (long)time!).Where(time => Math.Abs(now - time) < span)];
        if (last.Length >= most) return false;
        record[what] = new JsonArray([.. last.Append(now).Select(time => JsonValue.Create(time))]);
        return true;
    }
}
