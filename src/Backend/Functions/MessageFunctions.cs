using System.Text.Json.Nodes;
using Backend.Store;
using Backend.Users;

namespace Backend.Functions;

sealed class MessageFunctions(BackendStore store)
{
    /// One that has gone needs no mark: a guild's next invitation takes the place of the last, which may still lie in the inbox.
    [Function("messages-markMessageAsRead", NeedsNobody = true)]
    public JsonNode? MarkAsRead(Call call)
    {
        var path = $"{Letters.Node}/{call.UserId}/{call.Key("messageId")}";
        if (store.Read(path) is not { } message) return new JsonObject { [Letters.DidCollect] = true };
        message[Letters.DidCollect] = true;
        store.Write(path, message);
        return message;
    }
}
