using Game.Inbox;

namespace Game.Players;

public partial interface IPlayer
{
    event Action<int>? onPlayerStartedQuest;
    event Action<int>? onPlayerClaimedQuest;
    event Action? onOnlinePlayerMuteChanged;
    event Action? OnGuildMessageLastReadTimeChanged;

    /// False where it is under way or done.
    bool StartQuest(int questID);
    bool ClaimQuest(int questID);

    /// Turns the mute on or off. Callers pass the opposite of what holds now.
    void MuteOnlinePlayer(string userId, bool toMute);
    void UpdateGuildMessageLastReadTime(long lastReadTime);

    /// Into the inbox; false where it is there already, or too old.
    bool AddMessageToCache(ArenaMessage message, bool increaseActionCounter = true);
}
