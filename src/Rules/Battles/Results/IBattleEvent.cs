namespace Game.Battles.Results;

/// What a mode does when a battle is over. It hears of all battles, and picks its own.
public interface IBattleEvent
{
    /// The listener with the highest priority comes first.
    int Priority { get; }

    void HandleBattleEvent(BattleInfoResult result, BattleInfo battleInfo);
}
