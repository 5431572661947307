using Game.Arena;
using Game.Players.Statuses;
using Game.Rewards;
using Game.Saves;

namespace Game.Players;

/// The player as all features use him. The members are split by topic into several files; members that can be derived from others are extension methods.
public partial interface IPlayer : IStatusesProvider, IExperienceHolder
{
    event Action? onPlayerStateChanged;

    /// The saved data of the player. Changes are written with the next save.
    PlayerData data { get; }

    /// The save file's content. Null for all players except the local one.
    PlayerSaveData? savedData { get; }

    string? name { get; set; }
    string? UserId { get; set; }
    PlayerStates playerState { get; set; }

    DateTime LastLogin { get; set; }
    DateTime SessionStartTime { get; set; }
    bool DidVisitGuildTabThisSession { get; set; }

    /// Adds a source of bonuses for this player's heroes. If this player is a copy, the original isn't affected.
    void AddExternalStatusProvider(GlobalStatusType type, IStatusesProvider statusesProvider);
}
