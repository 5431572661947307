using System.Text.Json.Nodes;
using Backend.Store;

namespace Backend.Chats;

/// Who may write, and how much each has lately written.
public static class ChatModerationExtensions
{
    extension(BackendStore store)
    {
        public JsonObject VoiceOf(string userId) => store.Read(PathOf(userId))?.AsObject() ?? [];

        public void KeepVoice(string userId, JsonObject voice) => store.Write(PathOf(userId), voice);

        /// From every chat. A time that has passed lifts it.
        public void BanFromChats(string userId, long until)
        {
            var voice = store.VoiceOf(userId);
            voice["bannedUntil"] = until;
            store.KeepVoice(userId, voice);
        }
    }

    static string PathOf(string userId) => $"chat-voices/{userId}";
}
