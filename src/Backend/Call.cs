using System.Text.Json;
using System.Text.Json.Nodes;
using Infrastructure.Cloud;

namespace Backend;

/// Who calls a function, with what, and when by the server's clock. A parameter that is missing or of another kind refuses the call.
public sealed record Call(string UserId, JsonObject Data, long Now)
{
    /// What the game took for now when it called.
    public long GameTime { get; init; } = Now;

    /// A moment of which the game tells, by the server's clock.
    public long Time(string key) => Math.Clamp(Number(key), 0, GameTime) + Now - GameTime;

    public string Text(string key) => Optional<string>(Data, key) ?? throw Refusal.InvalidParameter(key);

    public long Number(string key) => Optional<long?>(Data, key) ?? throw Refusal.InvalidParameter(key);

    /// A text that becomes a step of a path.
    public string Key(string key) => Text(key) is var text && DatabaseKey.IsValid(text) ? text : throw Refusal.InvalidParameter(key);

    /// The same call, looking at each object in a list of them.
    public IEnumerable<Call> Each(string key) => (Data[key] as JsonArray ?? throw Refusal.InvalidParameter(key))
        .Select(entry => this with { Data = entry as JsonObject ?? throw Refusal.InvalidParameter(key) });

    /// Null where it is missing or of another kind.
    public static T? Optional<T>(JsonNode? data, string key) => (data as JsonObject)?[key] is JsonValue value && value.TryGetValue(out T? found) ? found : default;

    internal static Call Of(CloudUser? user, string parameters, long now, long? gameTime = null)
    {
        if (user == null) throw Refusal.NotPermitted("Nobody is signed in");
        try { return new(user.UserId, JsonNode.Parse(parameters) as JsonObject ?? [], now) { GameTime = Math.Max(0, gameTime ?? now) }; }
        catch (JsonException) { throw Refusal.InvalidParameter("data"); }
    }
}
