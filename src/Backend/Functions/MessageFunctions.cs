using System.Text.Json.Nodes;
using Backend.Store;
using Backend.Users;

namespace Backend.Functions;

sealed class MessageFunctions(BackendStore store)
{
    [Function("messages-markMessageAsRead", NeedsNobody = true)]
    public JsonNode? MarkAsRead(Call call)
    {
        var path = $"{Letters.Node}/{call.UserId}/{call.Key("messageId")}";
        var message = store.Read(path) ?? throw Refusal.InvalidParameter("messageId");
        message[Letters.DidCollect] = true;
        store.Write(path, message);
        return message;
    }
}
