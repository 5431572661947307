using Game.Inbox;

namespace Game.Players;

public partial interface IPlayer
{
    event Action<int>? onPlayerStartedQuest;
    event Action<int>? onPlayerClaimedQuest;
    event Action? onOnlinePlayerMuteChanged;
    event Action? OnGuildMessageLastReadTimeChanged;

    /// False if the quest was already started or completed.
    bool StartQuest(int questID);
    bool ClaimQuest(int questID);

    /// Toggles the mute for a user. Pass the opposite of the current state.
    void MuteOnlinePlayer(string userId, bool toMute);
    void UpdateGuildMessageLastReadTime(long lastReadTime);

    /// Adds a message to the inbox. False if it already exists or is outdated.
    bool AddMessageToCache(ArenaMessage message, bool increaseActionCounter = true);
}
