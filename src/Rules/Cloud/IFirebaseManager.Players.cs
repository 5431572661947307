using Game.Identity;
using Game.Inbox;

namespace Game.Cloud;

/// The part that gives access to players' data, and to the local player's preferences and messages.
public partial interface IFirebaseManager
{
    /// Raised for every player who was passed to ListenToPlayerChanges: once immediately, and after each change of his data.
    event Action<ArenaPlayer>? OnArenaPlayerUpdated;
    /// Raised once for each uncollected message in the player's inbox, and again for each of them whenever a message is added or removed.
    event Action<ArenaMessage>? OnArenaMessageReceived;

    bool IsDBReady { get; }

    void ListenToPlayerChanges(string playerToGetID);
    /// Returns the player's data if he is new to the server. Otherwise returns null and passes the existing data to OnArenaPlayerUpdated.
    Task<ArenaExtendedPlayer?> GetCurrentPlayer();
    /// Saves the player's data on the server. True if the server has accepted them, false if it has refused them, null if it hasn't responded or nothing was
    /// sent.
    Task<bool?> SaveCurrentPlayer(ArenaExtendedPlayer? localPlayer);
    /// Reads the public data of a player. Null if there is no player with this id. Throws if the database can't be read.
    Task<ArenaPlayer?> GetPlayerById(string userId);
    Task<ArenaPlayer?> GetPlayerFullById(string userId);
    Task<string?> GetBlockedReasonById(string userId);
    /// True if another player has this name. Null if the server hasn't responded.
    Task<bool?> DoesNameExist(string name);
    Task<List<ArenaPlayer>> GetPlayersByParam(string key, string value, int maxResults);
    /// The ids of at most three players: the first ones in alphabetical order from this text on.
    Task<List<string>> GetPlayersByNameStart(string name);
    void SetPlayerPref(string prefName, bool value);
    Task<bool> GetPlayerPref(string prefName, bool defaultValue);
    void StartListeningToUpdates();
}
