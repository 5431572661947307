using Game.Campaign;
using Game.Inbox;
using Game.Notifications;
using Game.Players;
using Game.Rewards;
using Game.Saves;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Infrastructure.Logging;
using Infrastructure.Signals;

namespace Game.Passes;

/// Starts and ends the cycles of the battle pass or another pass. When a cycle ends, sends the uncollected rewards to the player's inbox.
public sealed class BattlePassLifecycleManager(
    PassType passType, PassConfigurationsHolder passes, IReadOnlyList<PassMissionsHelper> missions,
    ILocalPlayerProvider players, IUnlockConditionsManager unlocks,
    IEventScheduler scheduler, IDeviceNotificationsHelper reminders, ISaveGameService saves,
    IRewardsSorter sorter, ITimeProvider clock, IProjectContextSignalBus signals)
    : SignalListenerBase, IPerPassType
{
    readonly PassPrimaryConfigObject config = passes.GetPassConfiguration(passType);
    readonly PassMissionsHelper missions = missions.FindByType(passType);
    long? nextTurn;

    public PassType PassType => passType;
    public bool IsFeatureAvailable => unlocks.IsUnlocked(passType.ToUnlockItemType());
    public bool IsCurrentCycleRunning => Data.IsCurrentCycleRunning(clock);

    PassSaveData Data => players.LocalPlayer!.data.GetPassSaveData(passType);

    public override void Initialize()
    {
        listening.To<FeatureUnlockedSignal>(signals, unlocked =>
        {
            if (unlocked.Feature == passType.ToUnlockItemType()) Turn();
        });
        listening.To<ClockSetBackSignal>(signals, _ =>
        {
            if (IsFeatureAvailable) Turn();
        });
        players.RunWhenLocalPlayerReady(_ =>
        {
            if (IsFeatureAvailable) Turn();
            else Data.ResetData();
        });
        listening.To<LanguageChangedSignal>(signals, _ =>
        {
            if (players.LocalPlayer is not null) RemindOfNext();
        });
    }

    /// Switches the battle pass, or another pass, to its current cycle and schedules the next change.
    void Turn()
    {
        var cycle = config.CalculateCurrentCycleData(clock.Now);
        if (cycle.Number != Data.currentCycleNumber) Enter(cycle);
        else ApplyDefinition(cycle);

        var isRunning = IsCurrentCycleRunning;
        nextTurn = scheduler.Schedule(new((isRunning ? Data.currentCycleEnd : Data.currentCycleStart).localTimeFromTimestamp(), Turn), nextTurn);
        RemindOfNext();
        if (isRunning) missions.InitializePassMissions(() => signals.TryFire(new BattlePassCurrentCycleReadySignal(passType)));
    }

    /// Starts a new season of the pass. The data of the previous one are kept, since the change may be the result of a wrong system clock.
    void Enter(PassCycle cycle)
    {
        using var transaction = saves.BeginTransaction();
        if (Data.CurrentCycle != null)
        {
            SafeInvoker.Run(() => signals.TryFire(new BattlePassCycleEndedSignal(passType)));      // listeners need the data of the old cycle
            missions.LeaveCycle();
        }
        foreach (var (number, record) in Data.perCycleData.ToArray())
        {
            if (number == cycle.Number || !EndOf(number).IsInPastOrEqual(clock)) continue;
            if (IsFeatureAvailable) SendMissedRewards(number, record);
            if (number != Data.currentCycleNumber) Data.perCycleData.Remove(number);
            else foreach (var level in record.perLevelData.Values) level.ForgetTakenRewards();
        }
        Data.SetNewCycleData(cycle, config.PickActiveCycleDefinition(cycle.Number));
        missions.EnterCycle();
    }

    long EndOf(int number) => number == Data.currentCycleNumber ? Data.currentCycleEnd : config.CycleOf(number).End.toTimestamp();

    /// Updates the pass's current cycle after its definition has changed. The start of a running cycle isn't changed.
    void ApplyDefinition(PassCycle cycle)
    {
        Data.currentCycleEnd = cycle.End.toTimestamp();
        if (Data.currentCycleStart.isInFuture(clock)) Data.currentCycleStart = cycle.Start.toTimestamp();
        Data.perCycleData.CreateIfMissing(cycle.Number).cycleDefinitionId = config.PickActiveCycleDefinition(cycle.Number).Id;
    }

    /// Sends the rewards that the player hasn't collected in an ended cycle of the battle pass or another pass to his inbox. Bonuses that only applied during
    /// the cycle are lost.
    void SendMissedRewards(int number, BattlePassRunningCycleData cycle)
    {
        List<PlayerReward> missed = [];
        foreach (var track in cycle.subscriptionState.ToRewardTypes())
            foreach (var level in cycle.perLevelData.Values)
            {
                if (!level.CanCollect(track) || level.TryGetValidEligibleReward(track) is not { rewardType: not RewardType.GlobalBonus } reward) continue;
                var times = level.GetRemainingCollections(track);
                missed.AddMultipliedReward(reward, times);
                level.MarkRewardAsCollected(track, times);
            }
        if (missed.Count == 0) return;

        var (player, name) = (players.LocalPlayer!, passType.Translate());
        var id = string.Format(GameConsts.Pass.EndOfCycle.MissedRewardsInboxMessage.ID_FORMAT,
            passType == PassType.BattlePass ? number : $"{passType}_{number}");
        player.AddMessageToCache(new(player.NextMessageKey(id))
        {
            type = ArenaMessage.Types.ClaimableAnnouncement,
            time = clock.Now.toRoundedTimestamp(),
            displayText = "Inbox.Message.Pass.MissedRewardsTitle".Translate(("passName", name)),
            infoPath = GameConsts.Pass.EndOfCycle.MissedRewardsInboxMessage.MESSAGE_FORMAT(name, number),
            rewards = [.. sorter.ReturnSortedCollection(missed)],
        });
    }

    void RemindOfNext()
    {
        if (!IsFeatureAvailable) return;
        var next = config.CycleOf(Data.currentCycleNumber + (IsCurrentCycleRunning ? 1 : 0));
        var (id, title, text) = GameConsts.NotificationValues.Passes.CycleStart.GetData(passType, next.Number);
        reminders.RegisterNotification(text, next.Start.toTimestamp().LocalSecondsUntilTimestamp(clock),
            IDeviceNotificationsHelper.NOTIF_QUEST_PROGRESS, id, title);
    }
}
