using Game.Battles.Costs;
using Game.Saves;

namespace Game.Battles.Results;

public sealed class BattleCompletedHandler(ISaveGameService saves, BattlePayments payments) : IBattleCompletedHandler
{
    readonly List<IBattleEvent> events = [];

    public void SubscribeBattleEvent(IBattleEvent battleEvent) => events.Add(battleEvent);

    public void UnsubscribeBattleEvent(IBattleEvent battleEvent) => events.Remove(battleEvent);

    public void Execute(BattleInfoResult result, BattleInfo currBattleInfo)
    {
        using var _ = saves.BeginTransaction();
        if (result == BattleInfoResult.BackendError) payments.Refund(currBattleInfo);
        foreach (var battleEvent in events.OrderByDescending(battleEvent => battleEvent.Priority).ToArray()) battleEvent.HandleBattleEvent(result, currBattleInfo);
    }
}
