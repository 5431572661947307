namespace Game.Battles.Results;

public interface IBattleCompletedHandler
{
    void SubscribeBattleEvent(IBattleEvent battleEvent);

    void UnsubscribeBattleEvent(IBattleEvent battleEvent);

    /// Passes the battle's result to all listeners, in one transaction.
    void Execute(BattleInfoResult result, BattleInfo currBattleInfo);
}
