namespace Game.Battles.Results;

public interface IBattleCompletedHandler
{
    void SubscribeBattleEvent(IBattleEvent battleEvent);

    void UnsubscribeBattleEvent(IBattleEvent battleEvent);

    /// Tells all listeners of the result, in one transaction.
    void Execute(BattleInfoResult result, BattleInfo currBattleInfo);
}
