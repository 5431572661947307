using System.Text.Json.Nodes;
using Backend.Store;
using Backend.Users;

namespace Backend.Functions;

sealed class InboxFunctions(BackendStore store)
{
    /// Marks a message in the player's inbox as read and claimed, and returns it. If it was deleted, changes nothing and returns an object that only contains
    /// this mark.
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
