namespace Game.Battles.Results;

/// Handles the result of a battle for a game mode. Called for all battles, so it must check for its own.
public interface IBattleEvent
{
    /// Listeners with higher priority are called first.
    int Priority { get; }

    void HandleBattleEvent(BattleInfoResult result, BattleInfo battleInfo);
}
