using System.Text.Json;
using System.Text.Json.Nodes;
using Infrastructure.Cloud;

namespace Backend;

/// Who calls a function, with what, and when by the server's clock. A parameter that is missing or of another kind refuses the call.
public sealed record Call(string UserId, JsonObject Data, long Now)
{
    /// How long after its end the world still hears of what belongs to a day, a week or an event.
    public required TimeSpan ReportGracePeriod { get; init; }

    /// False when too many chat lines come from the caller's network address.
    public required Func<bool> TryUseChatQuota { get; init; }

    public bool IsTooLateFor(long end) => Now >= end + (long)ReportGracePeriod.TotalMilliseconds;

    /// Whether a report of something that began at this time can be true and comes in time. A game's clock can be wrong, or was set back.
    public bool IsPlausibleTime(long start, long length = 0) => start <= Now && !IsTooLateFor(start + length);

    /// The time that the game reports for a deed, or now where that time can't be true.
    public long Time(string key) => Number(key) is var time && IsPlausibleTime(time) ? time : Now;

    public string Text(string key) => Optional<string>(Data, key) ?? throw FunctionException.InvalidParameter(key);

    public long Number(string key) => Optional<long?>(Data, key) ?? throw FunctionException.InvalidParameter(key);

    /// A text that becomes a step of a path.
    public string Key(string key) => Text(key) is var text && DatabaseKeyValidator.IsValidFirebaseKey(text) ? text
        : throw FunctionException.InvalidParameter(key);

    /// The same call, looking at each object in a list of them.
    public IEnumerable<Call> Each(string key) => (Data[key] as JsonArray ?? throw FunctionException.InvalidParameter(key))
        .Select(entry => this with { Data = entry as JsonObject ?? throw FunctionException.InvalidParameter(key) });

    /// Null where it is missing or of another kind.
    public static T? Optional<T>(JsonNode? data, string key)
        => (data as JsonObject)?[key] is JsonValue value && value.TryGetValue(out T? found) ? found : default;

    internal static Call Of(CloudUser? user, string parameters, long now, SessionLimits limits)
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
