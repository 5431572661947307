/*
 * Settles a finished battle: a refund if the backend failed, then the subscribed handlers, then
 * missions. Around the handlers, the level-up notifier captures the state before the rewards and
 * analyses it afterwards. Handlers are called for a backend error too and have to check the
 * result.
 */
using Game.Battles.Costs;
using Game.Missions;
using Game.Rewards.Items;
using Game.Saves;
using Game.Stages;
using Infrastructure.Logging;

namespace Game.Battles.Results;

public sealed class BattleCompletedHandler(
    ISaveGameService saves, BattlePaymentService payments, IBattleCurrencyCostProvider costs, IPlayerSideQuestManager missions,
    ICountLevelUpClassOrFactionHeroesInBattlesNotifier levelUps) : IBattleCompletedHandler
{
    readonly List<IBattleEvent> events = [];

    public void SubscribeBattleEvent(IBattleEvent battleEvent) => events.Add(battleEvent);

    public void UnsubscribeBattleEvent(IBattleEvent battleEvent) => events.Remove(battleEvent);

    public void Execute(BattleInfoResult result, BattleInfo currBattleInfo)
    {
        // Disposed when the method ends, also by an exception, so the steps below fall into one
        // transaction.
        using var _ = saves.BeginTransaction();
        var isBroken = result == BattleInfoResult.BackendError;
        var countsLevels = !isBroken && !currBattleInfo.IsIntroBattle;

        if (isBroken) payments.Refund(currBattleInfo);
        if (countsLevels) SafeInvoker.Run(() => levelUps.CapturePreRewardsState(currBattleInfo));
        // Equal priorities keep the order of subscription, as the sort is stable. The loop runs
        // over a copy, so a handler may unsubscribe meanwhile without disturbing it.
        foreach (var battleEvent in events.OrderByDescending(battleEvent => battleEvent.Priority).ToArray())
            battleEvent.HandleBattleEvent(result, currBattleInfo);
        if (countsLevels) SafeInvoker.Run(levelUps.AnalyzeAndNotifyPostBattleState);
        if (!isBroken) SafeInvoker.Run(() => CountForMissions(currBattleInfo));
    }

    /// Counts the spent energy for missions, whether the battle was won or lost.
    void CountForMissions(BattleInfo battle)
    {
        var (currency, price) = costs.GetBattleCurrencyDataForStage(battle.StageData, battle.difficulty);
        // With a price of 6 and a multiplier of 2, 12 energy are counted. A currency that isn't
        // energy is skipped.
        if (currency?.ToEnergyType() is { } energy) missions.PlayerSpentEnergy(energy, price * battle.boosterAtStart.Multiplier());
        if (battle.StageData is TowersArenaBattleStageData)
            missions.NotifyCountMission(new CountGenericMissionPayload(MissionType.CountTowersArenaBattlesPlayed, 1));
    }
}
