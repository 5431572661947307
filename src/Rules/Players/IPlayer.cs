using Game.Arena;
using Game.Players.Statuses;
using Game.Rewards;
using Game.Saves;

namespace Game.Players;

/// The player, as every feature sees it. The members stand in files by topic; what follows from them alone, in the extension files beside.
public partial interface IPlayer : IStatusesProvider, IExperienceHolder
{
    event Action? onPlayerStateChanged;

    /// All that is remembered of the player. Changes last from the next save on.
    PlayerData data { get; }

    /// Null for all but the player at this device.
    PlayerSaveData? savedData { get; }

    string? name { get; set; }
    string? UserId { get; set; }
    PlayerStates playerState { get; set; }

    DateTime LastLogin { get; set; }
    DateTime SessionStartTime { get; set; }
    bool DidVisitGuildTabThisSession { get; set; }

    /// Strengthens the heroes of this player, and not those of whom it is a copy.
    void AddExternalStatusProvider(GlobalStatusType type, IStatusesProvider statusesProvider);
}
