namespace Game.Battles.Results;

/// Handles the result of a battle for a game mode. Called for all battles, so it must check for its own.
public interface IBattleEvent
{
    /// Determines the order in which the handlers of a battle's result are called. Higher values come first.
    int Priority { get; }

    void HandleBattleEvent(BattleInfoResult result, BattleInfo battleInfo);
}
