/*
 * Puts a JSON message into a user's inbox in the usual store and returns 1 if it wasn't sent.
 */
using System.Text.Json.Nodes;
using Backend.Store;
using Backend.Users;

static class LetterWriter
{
    [Benchmark("letter", "writes a message, given as JSON, to the player of this computer or to a user; a running game has it within a second")]
    public static int Run(string message, string userId = "")
    {
        userId = ThisComputer.User(userId);
        using var store = BackendStoreFactory.Open(BackendStoreFactory.UsualPath);
        var (letter, now) = (JsonNode.Parse(message)!.AsObject(), DateTimeOffset.UtcNow.ToUnixTimeMilliseconds());
        // A message with its own key is turned down the second time. Without one, the current time
        // makes a new key, so the same text can be sent again.
        var key = (string?)letter["key"] ?? $"letter-{now}";
        var isSent = store.Transact(() => store.Read($"{UserRecords.Full}/{userId}") != null && store.SendLetter(userId, key, letter, now));
        Console.WriteLine(isSent ? $"{key} is on its way to {userId}" : $"There is no user \"{userId}\", or they have had {key} already.");
        return isSent ? 0 : 1;
    }
}
