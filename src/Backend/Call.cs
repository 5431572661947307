using System.Text.Json;
using System.Text.Json.Nodes;
using Infrastructure.Cloud;

namespace Backend;

/// A call of a backend function: the signed-in user, the parameters and the server's time. Reading a parameter that is missing or has a wrong type throws a
/// FunctionException.
public sealed record Call(string UserId, JsonObject Data, long Now)
{
    /// How long after the end of a day, a week or an event the server still accepts reports for it.
    public required TimeSpan ReportGracePeriod { get; init; }

    /// False when too many chat lines come from the caller's network address.
    public required Func<bool> TryUseChatQuota { get; init; }

    public bool IsTooLateFor(long end) => Now >= end + (long)ReportGracePeriod.TotalMilliseconds;

    /// True if the game can have reported this start of an action correctly: it isn't in the future, and the report isn't too late. Reported times can be
    /// wrong, since they come from the player's clock.
    public bool IsPlausibleTime(long start, long length = 0) => start <= Now && !IsTooLateFor(start + length);

    /// Reads a parameter with the time at which something happened, according to the client. If that time is implausible, returns the present one.
    public long Time(string key) => Number(key) is var time && IsPlausibleTime(time) ? time : Now;

    public string Text(string key) => Optional<string>(Data, key) ?? throw FunctionException.InvalidParameter(key);

    public long Number(string key) => Optional<long?>(Data, key) ?? throw FunctionException.InvalidParameter(key);

    /// Reads a text parameter that becomes part of a database path. Throws if it contains characters that aren't allowed in a path.
    public string Key(string key) => Text(key) is var text && DatabaseKeyValidator.IsValidFirebaseKey(text) ? text
        : throw FunctionException.InvalidParameter(key);

    /// Splits a list parameter into one call for each of its entries. The entry's fields are the parameters of that call.
    public IEnumerable<Call> Each(string key) => (Data[key] as JsonArray ?? throw FunctionException.InvalidParameter(key))
        .Select(entry => this with { Data = entry as JsonObject ?? throw FunctionException.InvalidParameter(key) });

    /// Reads an optional field. Null if it is missing or has another type.
    public static T? Optional<T>(JsonNode? data, string key)
        => (data as JsonObject)?[key] is JsonValue value && value.TryGetValue(out T? found) ? found : default;

    internal static Call Of(CloudUser? user, string parameters, long now, UserLimits limits)
    {
        if (user == null) throw FunctionException.NotPermitted("Nobody is signed in");
        try
        {
            return new(user.UserId, JsonNode.Parse(parameters) as JsonObject ?? [], now)
            {
                ReportGracePeriod = limits.ReportGracePeriod,
                TryUseChatQuota = limits.TryUseChatQuota
            };
        }
        catch (JsonException) { throw FunctionException.InvalidParameter("data"); }
    }
}
