using System.Text.Json.Nodes;
using Backend.Store;

namespace Backend.Users;

/// Reads and writes a player's private and public record, which are always written together.
public static class UserRecords
{
    public const string Full = "users", Public = "users-public", Prefs = "prefs";

    public const int MaxNameLength = 20;                                 // the same limit as in the client's input field
    const long BetweenVisits = 10 * 60 * 1000;                    // a player is shown as offline after half an hour, so this is often enough

    static readonly string[] publicFields =
        ["name", "guildTag", "avatar", "playerLevel", "prestigeLevel", "power", "totalArmyPower",
            "charactersAmount", "dragonsAmount", "lastSeenTime", "isSimulated"];

    extension(BackendStore store)
    {
        public UserRecord? FindUser(string userId) => store.Read<UserRecord>($"{Full}/{userId}");

        public void ChangeUser(string userId, Action<UserRecord> change, bool isLookedAt = false)
        {
            var record = store.FindUser(userId) ?? new();
            change(record);
            store.Write($"{Full}/{userId}", record);
            // a simulated player's public record is only written when somebody reads it
            if (record.isSimulated != null && !isLookedAt && store.ReadText($"{Public}/{userId}") == null) return;
            store.Write($"{Public}/{userId}", record.ToPublic());
        }

        /// Updates the time of the user's last visit. Written at most every few minutes, so that listeners aren't called for each request.
        public void NoteVisit(string userId, long now)
        {
            if (store.FindUser(userId) is { } known && Math.Abs(now - (known.lastSeenTime ?? 0)) >= BetweenVisits)
                store.ChangeUser(userId, record => record.lastSeenTime = now);
        }

        /// The wished name in the form in which others will see it. Null if it is taken or not allowed.
        public string? FreeName(string userId, string requestedName)
        {
            var name = PlayerTextSanitizer.Name(requestedName);
            return name.Length <= MaxNameLength && PlayerTextSanitizer.CanBeName(name)
                && store.ChildrenBy(Full, "name", JsonValue.Create(name).ToJsonString(), limit: 2).TrueForAll(holder => holder.Key == userId) ? name : null;
        }
    }

    public static bool IsPublicField(string field) => publicFields.Contains(field);

    public static string ToProfile(string fullRecord) => RecordSerializer.Serialize(RecordSerializer.Parse<UserRecord>(fullRecord).ToProfile());
}
