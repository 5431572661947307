using System.Text.Json.Nodes;
using Backend.Store;
using Infrastructure.Cloud;

namespace Backend.Users;

/// Messages from the server to a player's inbox.
public static class Letters
{
    public const string Node = "messages", DidCollect = "didCollect";

    /// The message bears the inbox's own names, with enumerations as numbers. A key that the player has had before sends nothing.
    public static bool SendLetter(this BackendStore store, string userId, string key, JsonObject message, long now)
    {
        if (!DatabaseKey.IsValidFirebaseKey(key)) throw Refusal.InvalidParameter("key");
        var path = $"{Node}/{userId}/{key}";
        if (store.ReadText(path) != null) return false;
        var letter = message.DeepClone();
        letter["key"] = key;
        letter["time"] ??= now;
        letter["isClientMessage"] = false;
        letter["isDeletionAllowed"] = false;
        letter[DidCollect] = false;
        store.Write(path, letter);
        return true;
    }
}
