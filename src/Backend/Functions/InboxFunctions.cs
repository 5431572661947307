using System.Text.Json.Nodes;
using Backend.Store;
using Backend.Users;

namespace Backend.Functions;

sealed class InboxFunctions(BackendStore store)
{
    /// One that has gone needs no mark: a guild's next invitation takes the place of the last, which may still lie in the inbox.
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
