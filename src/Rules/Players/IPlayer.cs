namespace Game.Players;

/// The player, as every feature sees it. The members stand in files by topic.
public partial interface IPlayer
{
    event Action? onPlayerStateChanged;

    string? name { get; set; }
    string? UserId { get; set; }
    PlayerStates playerState { get; set; }
    string? CoreSegment { get; set; }

    /// Whether this is the player at this device, and no copy that fights a battle.
    bool isMainLocalPlayer { get; }

    DateTime LastLogin { get; set; }
    DateTime SessionStartTime { get; set; }
    bool DidVisitGuildTabThisSession { get; set; }
}
