using Game.Identity;
using Game.Inbox;

namespace Game.Cloud;

/// The players' records, the own preferences and the own letters.
public partial interface IFirebaseManager
{
    /// Comes for every record that is listened to: at once, and after each change.
    event Action<ArenaPlayer>? OnArenaPlayerUpdated;
    /// Whenever a letter comes or goes, all uncollected ones are announced again.
    event Action<ArenaMessage>? OnArenaMessageReceived;

    bool IsDBReady { get; }

    void ListenToPlayerChanges(string playerToGetID);
    /// Returns a record only if it had to be created. An existing one comes through OnArenaPlayerUpdated.
    Task<ArenaExtendedPlayer?> GetCurrentPlayer();
    /// Null when there was no answer.
    Task<bool?> SaveCurrentPlayer(ArenaExtendedPlayer? localPlayer);
    /// These three throw when the database cannot be read.
    Task<ArenaPlayer?> GetPlayerById(string userId);
    Task<ArenaPlayer?> GetPlayerFullById(string userId);
    Task<string?> GetBlockedReasonById(string userId);
    /// True if another player has this name. Null if the server hasn't answered.
    Task<bool?> DoesNameExist(string name);
    Task<List<ArenaPlayer>> GetPlayersByParam(string key, string value, int maxResults);
    /// The ids of three players at most: the first ones whose names begin with this text or come after it.
    Task<List<string>> GetPlayersByNameStart(string name);
    void SetPlayerPref(string prefName, bool value);
    Task<bool> GetPlayerPref(string prefName, bool defaultValue);
    void StartListeningToUpdates();
}
