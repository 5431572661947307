using System.Text.Json.Nodes;
using Backend.Store;

namespace Backend.Chats;

/// Bans users from chats, and limits how much each may write.
public static class ChatModerationExtensions
{
    extension(BackendStore store)
    {
        public JsonObject ModerationOf(string userId) => store.Read(PathOf(userId))?.AsObject() ?? [];

        public void SaveModeration(string userId, JsonObject voice) => store.Write(PathOf(userId), voice);

        /// Bans the user from all chats until this time. A time in the past lifts the ban.
        public void BanFromChats(string userId, long until)
        {
            var voice = store.ModerationOf(userId);
            voice["bannedUntil"] = until;
            store.SaveModeration(userId, voice);
        }
    }

    static string PathOf(string userId) => $"chat-voices/{userId}";
}
