using Game.Inbox;

namespace Game.Players;

public partial interface IPlayer
{
    event Action<int>? onPlayerStartedQuest;
    event Action<int>? onPlayerClaimedQuest;
    event Action? onOnlinePlayerMuteChanged;
    event Action? OnGuildMessageLastReadTimeChanged;

    /// Starts a quest. False if it was already started or completed.
    bool StartQuest(int questID);
    bool ClaimQuest(int questID);

    /// Mutes or unmutes a user. toMute must be the opposite of the current state.
    void MuteOnlinePlayer(string userId, bool toMute);
    void UpdateGuildMessageLastReadTime(long lastReadTime);

    /// Adds a message to the player's inbox. False if it already exists, is outdated, or is an invitation from a muted player. With increaseActionCounter,
    /// the message also counts as an action in the player's saved statistics.
    bool AddMessageToCache(ArenaMessage message, bool increaseActionCounter = true);
}
