namespace Game.Battles.Results;

/// Handles the result of a battle for a game mode. Called for all battles, so it must check for its own.
public interface IBattleEvent
{
    /// Determines the order: listeners with higher priority are called first.
    int Priority { get; }

    void HandleBattleEvent(BattleInfoResult result, BattleInfo battleInfo);
}
