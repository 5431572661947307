/*
 * Stores the time until which a user can't write in the chats, and returns 1 for an unknown user.
 * The check and the ban share one transaction.
 */
using Backend.Chats;
using Backend.Store;
using Backend.Users;

static class ChatBan
{
    const long Hour = 60 * 60 * 1000;

    [Benchmark("chat ban", "keeps a user, or the player of this computer, from writing in all chats for so many hours; 0 lets them write again")]
    public static int Run(int hours, string userId = "")
    {
        userId = ThisComputer.User(userId);
        using var store = BackendStoreFactory.Open(BackendStoreFactory.UsualPath);
        var isKnown = store.Transact(() =>
        {
            if (userId == "" || store.Read($"{UserRecords.Full}/{userId}") == null) return false;
            // With 0 hours the ban ends at this very moment, which lifts an earlier one; 24 hours
            // add 86,400,000 ms.
            store.BanFromChats(userId, DateTimeOffset.UtcNow.ToUnixTimeMilliseconds() + hours * Hour);
            return true;
        });
        Console.WriteLine(!isKnown ? $"There is no user \"{userId}\"." : hours > 0 ? $"{userId} can't write for {hours} h." : $"{userId} can write again.");
        return isKnown ? 0 : 1;
    }
}
