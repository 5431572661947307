using Backend.Store;

namespace Backend.Chats;

/// Bans users from chats, and limits how much each may write.
public static class ChatModerationExtensions
{
    extension(BackendStore store)
    {
        public ChatModeration ModerationOf(string userId) => store.Read<ChatModeration>(PathOf(userId)) ?? new();

        public void SaveModeration(string userId, ChatModeration moderation) => store.Write(PathOf(userId), moderation);

        /// Bans the user from all chats until this time. A time in the past lifts the ban.
        public void BanFromChats(string userId, long until)
        {
            var moderation = store.ModerationOf(userId);
            moderation.bannedUntil = until;
            store.SaveModeration(userId, moderation);
        }
    }

    static string PathOf(string userId) => $"chat-voices/{userId}";
}

public sealed class ChatModeration : StoredRecord
{
    public long? bannedUntil;
    /// The times of the user's last messages.
    public List<long> last = [];
}
