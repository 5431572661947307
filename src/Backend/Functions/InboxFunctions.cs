using System.Text.Json.Nodes;
using Backend.Store;
using Backend.Users;

namespace Backend.Functions;

sealed class InboxFunctions(BackendStore store)
{
    /// Marks a letter in the player's inbox as read, and returns the letter. If it was deleted, changes nothing and returns only the mark.
    [Function("messages-markMessageAsRead", SkipsSimulation = true)]
    public JsonNode? MarkAsRead(Call call)
    {
        var path = $"{PlayerInboxExtensions.Node}/{call.UserId}/{call.Key("messageId")}";
        if (store.Read(path) is not { } message) return new JsonObject { [PlayerInboxExtensions.DidCollect] = true };
        message[PlayerInboxExtensions.DidCollect] = true;
        store.Write(path, message);
        return message;
    }
}
