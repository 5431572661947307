using System.Text.Json.Nodes;

namespace Backend.Users;

/// What may be done only so often in a while. The record keeps the times.
static class RecordRateLimiter
{
    /// False where it has been done often enough. Else it counts from now on.
    public static bool TryAcquire(JsonObject record, string what, long now, long span, int most)
    {
        long[] last = [.. (record[what]?.AsArray() ?? []).Select(time => (long)time!).Where(time => Math.Abs(now - time) < span)];
        if (last.Length >= most) return false;
        record[what] = new JsonArray([.. last.Append(now).Select(time => JsonValue.Create(time))]);
        return true;
    }
}
