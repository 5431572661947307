namespace Game.Battles.Results;

public interface IBattleCompletedHandler
{
    void SubscribeBattleEvent(IBattleEvent battleEvent);

    void UnsubscribeBattleEvent(IBattleEvent battleEvent);

    /// Passes the battle's result to all listeners, and then saves all their changes together.
    void Execute(BattleInfoResult result, BattleInfo currBattleInfo);
}
