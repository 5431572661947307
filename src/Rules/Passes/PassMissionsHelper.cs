using Game.Missions;
using Game.Players;
using Game.Saves;
using Infrastructure.Clocks;
using Infrastructure.Logging;
using Infrastructure.Signals;

namespace Game.Passes;

/// Manages the quests of a pass, such as the battle pass, and replaces them when their period is over. Days and weeks are aligned to the end of the pass's
/// season.
public sealed class PassMissionsHelper(
    PassType passType, PassConfigurationsHolder passes, ILocalPlayerProvider players,
    IPlayerSideQuestManager quests, IEventScheduler scheduler, ISaveGameService saves,
    ITimeProvider clock, IProjectContextSignalBus signals) : IPerPassType
{
    readonly PassPrimaryConfigObject config = passes.GetPassConfiguration(passType);
    readonly SideQuestType[] types =
        [.. new[] { passType.GetDailySideQuestType(), passType.GetWeeklySideQuestType(), passType.GetCycleSideQuestType() }.OfType<SideQuestType>()];

    readonly Dictionary<SideQuestType, long> resets = [];

    public PassType PassType => passType;

    /// The types of quest lists in the battle pass or another pass, such as daily and weekly quests, from the shortest period to the longest.
    public IReadOnlyList<SideQuestType> Types => types;

    PlayerData Player => players.LocalPlayer!.data;
    PassSaveData Data => Player.GetPassSaveData(passType);
    DateTime CycleEnd => Data.currentCycleEnd.localTimeFromTimestamp();
    double DaysLeft => (CycleEnd - clock.Now).TotalDays;

    /// Loads the quests of the battle pass. Lists whose day or week is over are replaced; in a new season of the pass, all of them are.
    public void InitializePassMissions(Action whenDone) => quests.RunWhenInitialized(() =>
    {
        Load(Data.isQuestsResetNeeded, types);
        Data.isQuestsResetNeeded = false;
        whenDone();
    });

    /// Stores the quests of the battle pass together with the pass's cycle, since the player may return to this cycle if the system clock was wrong. Actions
    /// during the pause after a cycle don't count for the quests.
    public void LeaveCycle()
    {
        foreach (var type in types) quests.UnloadBattlePassMissions(type);
        if (Data.isQuestsResetNeeded) return;                     // the lists of quests still belong to another cycle
        Player.leftQuests.RemoveAll(left => types.Contains(left.type) && !Data.perCycleData.ContainsKey(left.cycle));
        foreach (var type in types)
        {
            var list = Player.GetSideQuestPeriodicData(type);
            Player.leftQuests.Add(new()
            {
                type = type,
                cycle = Data.currentCycleNumber,
                nextReset = type.IsPassDailyMission() ? Data.nextTimeResetDaily : type.IsPassWeeklyMission() ? Data.nextTimeResetWeekly : 0,
                progress = [.. list.QuestsProgress],
                slots = new(list.BattlePassSlotToConfig!),
                deeds = [.. ActionCountersFor(type)],
            });
        }
    }

    /// Restores the quests of the pass and their progress if the player has been in this season before, which happens after a wrong system clock.
    public void EnterCycle()
    {
        foreach (var left in Player.leftQuests.FindAll(left => left.cycle == Data.currentCycleNumber && types.Contains(left.type)))
        {
            var (list, counters) = (Player.GetSideQuestPeriodicData(left.type), ActionCountersFor(left.type));
            list.QuestsProgress.Clear();
            list.QuestsProgress.AddRange(left.progress);
            list.BattlePassSlotToConfig!.Clear();
            foreach (var (index, choice) in left.slots) list.BattlePassSlotToConfig[index] = choice;
            counters.Clear();
            counters.AddRange(left.deeds);
            if (left.type.IsPassDailyMission()) Data.nextTimeResetDaily = left.nextReset;
            if (left.type.IsPassWeeklyMission()) Data.nextTimeResetWeekly = left.nextReset;
            Player.leftQuests.Remove(left);
            Data.isQuestsResetNeeded = false;
        }
    }

    public void Reset(SideQuestType type) => quests.RunWhenInitialized(() => Load(shouldReset: true, type));

    public long GetMissionsRemainingSeconds(SideQuestType type) => !Data.IsCurrentCycleRunning(clock) ? 0
        : (type.IsPassDailyMission() ? Data.nextTimeResetDaily
            : type.IsPassWeeklyMission() ? Data.nextTimeResetWeekly
            : Data.currentCycleEnd).LocalSecondsUntilTimestamp(clock);

    /// The current day or week in the running cycle of the Battle Pass or another pass, and the cycle's total number of days or weeks. Zeros for quests that
    /// last for the whole cycle.
    public (int Current, int Total) GetMissionsBracketProgress(SideQuestType type)
    {
        var (left, length) = ((int)Math.Floor(DaysLeft), config.LengthInDays);
        if (type.IsPassCycleMission() || left < 0 || left > length) return (0, 0);
        return type.IsPassDailyMission() ? (length - left, length) : ((length - left + 6) / 7, (length + 6) / 7);
    }

    /// The current day and week of the pass's cycle, counted from 1. Both are 0 while no cycle is running.
    public (int Day, int Week) GetDayAndWeekOfCycle()
    {
        var (left, length) = (DaysLeft, config.LengthInDays);
        return left <= 0 || left >= length ? (0, 0) : (length - (int)left, (length + 6) / 7 - (int)(left / 7));
    }

    List<PlayerActionCounterData> ActionCountersFor(SideQuestType type) => Player.actionCounters.Find(set => set.type == type)?.counters.actionCounters ?? [];

    void Load(bool shouldReset, params IReadOnlyList<SideQuestType> questTypes)
    {
        if (!Data.IsCurrentCycleRunning(clock)) return;
        using var transaction = saves.BeginTransaction();
        var isNewDay = false;
        foreach (var type in questTypes)
        {
            var isNew = Renew(type) || shouldReset;
            isNewDay |= isNew && type.IsPassDailyMission();
            quests.InitBattlePassMissions(config.DefinitionOf(Data.CurrentCycle).SlotsOf(type),
                type, isNew, CycleEnd, Data.currentCycleNumber, config.LengthInDays);
        }
        // Notified only now, so that the new lists count the login, too.
        if (isNewDay) quests.NotifyCountMission(new CountGenericMissionPayload(passType.ToLoginMissionType(), 1));
        foreach (var type in questTypes) SafeInvoker.Run(() => signals.TryFire(new BattlePassMissionsChangedSignal(passType, type)));
    }

    /// Calculates when a list of pass quests will be replaced next, and schedules that. True if the list's previous period has ended.
    bool Renew(SideQuestType type)
    {
        if (type.IsPassDailyMission()) return Renew(ref Data.nextTimeResetDaily, days: 1);
        return type.IsPassWeeklyMission() && Renew(ref Data.nextTimeResetWeekly, days: 7);

        bool Renew(ref long next, int days)
        {
            var isOver = clock.Now.toRoundedTimestamp() >= next;
            next = DateTimeUtils.UpdateToEndOfNextPeriod(clock, Data.currentCycleEnd, days, CycleEnd.Hour);
            if (resets.Remove(type, out var old)) scheduler.Remove(old);
            if (next < Data.currentCycleEnd) resets[type] = scheduler.Schedule(new(next.localTimeFromTimestamp(), () => Load(shouldReset: false, type)));
            return isOver;
        }
    }
}
