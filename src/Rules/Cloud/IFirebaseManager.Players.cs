using Game.Identity;
using Game.Inbox;

namespace Game.Cloud;

/// The players' records, the own preferences and the own letters.
public partial interface IFirebaseManager
{
    /// For every record that is listened to: at once, and after each change.
    event Action<ArenaPlayer>? OnArenaPlayerUpdated;
    /// All that aren't collected come again whenever one comes or goes.
    event Action<ArenaMessage>? OnArenaMessageReceived;

    bool IsDBReady { get; }

    void ListenToPlayerChanges(string playerToGetID);
    /// A record only where it had to be made; one that exists comes through OnArenaPlayerUpdated.
    Task<ArenaExtendedPlayer?> GetCurrentPlayer();
    /// Null when there was no answer.
    Task<bool?> SaveCurrentPlayer(ArenaExtendedPlayer? localPlayer);
    /// These three throw when the database cannot be read.
    Task<ArenaPlayer?> GetPlayerById(string userId);
    Task<ArenaPlayer?> GetPlayerFullById(string userId);
    Task<string?> GetBlockedReasonById(string userId);
    /// Whether somebody else has it; null when that could not be learned.
    Task<bool?> DoesNameExist(string name);
    Task<List<ArenaPlayer>> GetPlayersByParam(string key, string value, int maxResults);
    /// The ids of the first three from this name on, in the order of names.
    Task<List<string>> GetPlayersByNameStart(string name);
    void SetPlayerPref(string prefName, bool value);
    Task<bool> GetPlayerPref(string prefName, bool defaultValue);
    void StartListeningToUpdates();
}
