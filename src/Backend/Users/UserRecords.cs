using System.Text.Json.Nodes;
using Backend.Store;

namespace Backend.Users;

/// A player's two records, which are always written together.
public static class UserRecords
{
    public const string Full = "users", Public = "users-public", Prefs = "prefs";

    public const int LongestName = 20;                                 // as the game's own form has it
    const long BetweenVisits = 10 * 60 * 1000;                    // after half an hour somebody counts as gone

    static readonly string[] publicFields =
        ["name", "guildTag", "avatar", "playerLevel", "prestigeLevel", "power", "totalArmyPower",
            "charactersAmount", "dragonsAmount", "lastSeenTime", "isSimulated"];

    static readonly string[] privateFields = ["pushToken", "appsflyerId", "blockedReason"];

    extension(BackendStore store)
    {
        public void ChangeUser(string userId, Action<JsonObject> change, bool isLookedAt = false)
        {
            var record = store.Read($"{Full}/{userId}")?.AsObject() ?? [];
            change(record);
            store.Write($"{Full}/{userId}", record);
            if (record["isSimulated"] != null && !isLookedAt && store.ReadText($"{Public}/{userId}") == null) return;      // made when somebody looks
            store.Write($"{Public}/{userId}", new JsonObject(
                from entry in record where IsPublicField(entry.Key) select KeyValuePair.Create(entry.Key, entry.Value?.DeepClone())));
        }

        /// Whoever asks for something is there. Others needn't hear of each question.
        public void NoteVisit(string userId, long now)
        {
            if (store.Read($"{Full}/{userId}") is { } known && Math.Abs(now - ((long?)known["lastSeenTime"] ?? 0)) >= BetweenVisits)
                store.ChangeUser(userId, record => record["lastSeenTime"] = now);
        }

        /// As others will see it. Null where somebody else bears it, or nobody may.
        public string? FreeName(string userId, string wish)
        {
            var name = PlayerTextSanitizer.Name(wish);
            return name.Length <= LongestName && PlayerTextSanitizer.CanBeName(name)
                && store.ChildrenBy(Full, "name", JsonValue.Create(name).ToJsonString(), limit: 2).TrueForAll(holder => holder.Key == userId) ? name : null;
        }
    }

    internal static bool IsPublicField(string field) => publicFields.Contains(field);

    internal static string ForOthers(string fullRecord)
    {
        var record = JsonNode.Parse(fullRecord)!.AsObject();
        foreach (var field in privateFields) record.Remove(field);
        return record.ToJsonString();
    }
}
