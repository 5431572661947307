namespace Game.Battles.Results;

public interface IBattleCompletedHandler
{
    void SubscribeBattleEvent(IBattleEvent battleEvent);

    void UnsubscribeBattleEvent(IBattleEvent battleEvent);

    /// Tells all events; what they change is saved together.
    void Execute(BattleInfoResult result, BattleInfo currBattleInfo);
}
