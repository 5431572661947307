using System.Text.Json.Nodes;
using Backend.Store;
using Infrastructure.Cloud;

namespace Backend.Users;

/// Messages from the server to a player's inbox.
public static class PlayerInboxExtensions
{
    public const string Node = "messages", DidCollect = "didCollect";

    /// The maximum number of messages that a player's inbox holds, and that are read at once.
    public const int MaxMessages = 500;

    const string Had = "letter";
    const int KeptOfTooMany = 400, PurchaseReported = 13, MemberGift = 12;

    /// Sends a message to the player's inbox. `message` has the inbox's own field names, with enumerations as numbers. False if the player has already
    /// received a message with this key.
    public static bool SendInboxMessage(this BackendStore store, string userId, string key, JsonObject message, long now)
    {
        if (!DatabaseKeyValidator.IsValidFirebaseKey(key)) throw FunctionException.InvalidParameter("key");
        var (inbox, path) = ($"{Node}/{userId}", $"{Node}/{userId}/{key}");
        if (store.ReadText(path) != null || store.HasSeen(Had, $"{userId}/{key}")) return false;
        var inboxMessage = message.DeepClone();
        inboxMessage["key"] = key;
        inboxMessage["time"] ??= now;
        inboxMessage["isClientMessage"] = false;
        inboxMessage["isDeletionAllowed"] = false;
        inboxMessage[DidCollect] = false;
        store.Write(path, inboxMessage);
        if (store.CountChildren(inbox) > MaxMessages) Tidy(store, userId, store.Children(inbox));
        return true;
    }

    /// Removes letters when the inbox is full: first those whose gifts were collected, then news, then the oldest gifts from other players.
    static void Tidy(BackendStore store, string userId, List<Child> inboxMessages)
    {
        var removableKeys = from letter in inboxMessages
                            let record = letter.Parse()
                            let worth = WorthOf(record)
                            orderby worth, ((long?)record["time"] ?? 0) * (worth < 2 ? 1 : -1)
                            select letter.Key;
        foreach (var key in removableKeys.Take(inboxMessages.Count - KeptOfTooMany).ToList())
        {
            store.Delete($"{Node}/{userId}/{key}");
            store.MarkSeen(Had, $"{userId}/{key}");
        }
    }

    static int WorthOf(JsonNode inboxMessage) =>
        (bool?)inboxMessage[DidCollect] == true ? 0 : inboxMessage["guildId"] != null || (int?)inboxMessage["sysType"] == PurchaseReported
            ? 1 : (int?)inboxMessage["sysType"] == MemberGift ? 2 : 3;
}
