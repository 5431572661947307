/*
 * Decides whether a user may have a database path or query, and hands back a plan for reading it
 * instead of the data. Find splits the path into steps, sends chat queries to Chat and filtered
 * ones to Search, and matches a bare path against fixed patterns; null means refused. The store is
 * read only when the plan's Read runs, so the guild membership test inside it is made afresh for
 * each reading.
 */
using System.Text.Json.Nodes;
using Backend.Guilds;
using Backend.Store;
using Backend.Users;
using Infrastructure.Cloud;

namespace Backend.Database;

/// The access rules of the database: which paths a user may read or listen to. Whatever no rule names is denied.
static class AccessRules
{
    const int MaxHits = 100, MostMessages = 100;
    const string Status = "system/status";
    const string DefaultStatus = """{"lastUpdate":0,"maintenance":{"startTime":0,"endTime":0},"forceReset":{"time":0}}""";

    public static bool MayWrite(string path, string me) => Steps(path) is [UserRecords.Full, UserRecords.Prefs, var owner, _] && owner == me;

    public static PermittedQuery? Find(DatabaseQuery query, string? me)
    {
        if (me == null) return null;
        var path = query.Path;
        if (Steps(path) is ["chats", ..]) return Chat(query, me);
        if (query != new DatabaseQuery(path)) return Search(query, me);
        // The first match wins. The null case for UserRecords.Prefs must stay above the shorter
        // patterns, or a path that ends at that node would be read as a user's profile. A single
        // field is anchored at its whole record, because Listeners.Notify looks up a changed path
        // and its parent, not its fields.
        return Steps(path) switch
        {
            [UserRecords.Full, UserRecords.Prefs, var owner, _] when owner == me => Record(path),
            [UserRecords.Full, UserRecords.Prefs, ..] => null,
            [UserRecords.Full, var id] when id == me => Record(path),
            [UserRecords.Full, var id, var field] when id == me =>
                new($"{UserRecords.Full}/{id}", store => FieldOf(store.ReadText($"{UserRecords.Full}/{id}"), field)),
            [UserRecords.Full, _] => new(path, store => store.ReadText(path) is { } json ? UserRecords.ToProfile(json) : null, MayListen: false),
            [UserRecords.Public, _] => Record(path) with { IsForAll = true },
            [PlayerInboxExtensions.Node, var id] when id == me => new(path, store => List(store.LastChildren(path, PlayerInboxExtensions.MaxMessages))),
            [GuildRepository.News, var guild] => new(path, store => IsMember(store, me, guild) ? store.ReadText(path) : throw Denied()),
            ["system", "status"] => new(Status, store => store.ReadText(Status) ?? DefaultStatus, IsForAll: true),
            ["system", "status", var field] => new(Status, store => FieldOf(store.ReadText(Status) ?? DefaultStatus, field)),
            _ => null,
        };
    }

    /// Answers a query for the latest messages of a chat channel. Only members may read a guild's channel. Null if the query has another form or there is no
    /// such channel.
    static PermittedQuery? Chat(DatabaseQuery query, string me)
    {
        if (query is not { OrderByChild: "time", LimitToLast: > 0 and <= MostMessages and var most }) return null;
        var path = query.Path;
        return Steps(path) switch
        {
            ["chats", "global", "main"] => new(path, Last, IsForAll: true),
            ["chats", "guilds", var guild] =>
                new(path, store => IsMember(store, me, guild) ? Last(store) : throw Denied()),
            _ => null,
        };

        string? Last(BackendStore store) => List(store.LastChildren(path, most, query.EndAtKey ?? query.EndAt));
    }

    /// <summary>
    /// Looks up the guild at each call, so a former member's listener gets the exception at its
    /// next reading and Listener.Notify ends it. A user without a record or guild gives null, which
    /// equals no step of a path.
    /// </summary>
    static bool IsMember(BackendStore store, string me, string guild) => store.FindUser(me)?.guild?.guildId == guild;

    static CloudException Denied() => new(CloudException.PermissionDenied, "Permission denied");

    static PermittedQuery? Search(DatabaseQuery query, string me)
    {
        // EqualTo takes precedence over StartAt. One of them is required, and it must be the JSON
        // text of a single value, not of an object or array.
        if (query.OrderByChild is not { } field || (query.EqualTo ?? query.StartAt) is not { } value || !IsJsonValue(value)) return null;
        return Steps(query.Path) switch
        {
            [UserRecords.Full] when UserRecords.IsPublicField(field) =>
                new(query.Path, store => List([.. Hits(store, MaxHits).Select(hit => hit with { Json = UserRecords.ToProfile(hit.Json) })]),
                    MayListen: false),
            [PlayerInboxExtensions.Node, var id] when id == me && field == PlayerInboxExtensions.DidCollect
                => new(query.Path, store => List(Hits(store, PlayerInboxExtensions.MaxMessages))),
            _ => null,
        };

        // With MaxHits, a LimitToFirst of 500 becomes 100, a negative one 0 and a missing one 100.
        List<Child> Hits(BackendStore store, int most) =>
            store.ChildrenBy(query.Path, field, value, isStart: query.EqualTo == null, Math.Clamp(query.LimitToFirst ?? most, 0, most));
    }

    /// <summary>
    /// One invalid step empties the whole array, which matches no pattern, so the path is denied
    /// and not partly interpreted.
    /// </summary>
    static string[] Steps(string path) => path.Split('/') is var steps && steps.All(DatabaseKeyValidator.IsValidFirebaseKey) ? steps : [];

    static PermittedQuery Record(string path) => new(path, store => store.ReadText(path));

    static string? FieldOf(string? json, string field) => json == null ? null : JsonNode.Parse(json)![field]?.ToJsonString();

    /// <summary>
    /// Joins the children into one JSON object without parsing them: keys a and b with 1 and 2 give
    /// {"a":1,"b":2}. No children give null, not an empty object.
    /// </summary>
    static string? List(List<Child> children) =>
        children.Count == 0 ? null : $"{{{string.Join(',', children.Select(child => $"{JsonValue.Create(child.Key).ToJsonString()}:{child.Json}"))}}}";

    static bool IsJsonValue(string text)
    {
        try { return JsonNode.Parse(text) is JsonValue; }
        catch (System.Text.Json.JsonException) { return false; }
    }
}
