/*
 * Tracks one or two builders by the timestamps in the player's save data at which each becomes
 * free. The second slot counts while the permanent flag is set or the hire's end lies ahead. A
 * construction takes a slot with TryAssignBuilder, and MoveBuilder later shifts that slot's end
 * time. Initialize reports the numbers and schedules the expiry of a hire that is already in the
 * save data; each new or extended hire schedules it again.
 */
using Game.Analytics;
using Game.Empire.Catalogue;
using Game.Players;
using Game.Rewards;
using Game.Saves;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Logging;
using Infrastructure.Signals;
using Infrastructure.Wiring;
using static Game.Empire.Builders.IEmpireBuildersManager;

namespace Game.Empire.Builders;

public sealed class EmpireBuildersManager(
    ILocalPlayerProvider players, IEmpireConfigProvider config, IAnalyticsManager analytics, IEventScheduler scheduler,
    ITimeProvider clock, IProjectContextSignalBus signals, ISaveGameService saves) : IEmpireBuildersManager, IInitializable
{
    long? expiryEventId;

    public int TotalBuilders => Data.didPurchasePermanentSecondBuilder || IsHired ? 2 : 1;
    public int AvailableBuildersCount => Enumerable.Range(0, TotalBuilders).Count(IsFree);
    public DateTime? SecondBuilderExpiry => IsHired && !Data.didPurchasePermanentSecondBuilder ? HireEnd.localTimeFromTimestamp() : null;

    /// <summary>
    /// Without a local player each access creates a new object, so anything written to it is lost.
    /// </summary>
    EmpireBuildersSaveData Data => players.LocalPlayer?.data.EmpireData.BuildersSaveData ?? new();
    long Now => clock.Now.toRoundedTimestamp();
    long HireEnd => Data.hiredBuilderStartTimestamp + Data.hiredBuilderMinutesDuration * 60_000L;
    bool IsHired => HireEnd > Now;

    public void Initialize() => players.RunWhenLocalPlayerReady(_ =>
    {
        ReportNumbers();
        ScheduleExpiry();
    });

    public PlayerReward? HireWithDiamonds()
    {
        if (players.LocalPlayer is not { } player || Data.didPurchasePermanentSecondBuilder) return null;
        using var transaction = saves.BeginTransaction();
        if (!player.SpendDiamonds(config.BuilderForHireDiamondCost, GameConsts.Empire.BUILDER_HIRE_DIAMOND_SOURCE)) return null;
        var hire = new PlayerReward(RewardType.EmpireBuilder, config.BuilderForHireDurationMinutes, GameConsts.Empire.BUILDER_CHARACTER_BASE_ID);
        player.CollectReward(hire, new("HireBuilderWithDiamonds"));
        return hire;
    }

    public void RecruitPermanentBuilder()
    {
        (Data.hiredBuilderStartTimestamp, Data.hiredBuilderMinutesDuration, Data.didPurchasePermanentSecondBuilder) = (0, 0, true);
        analytics.ReportBuilderPurchased();
        ReportNumbers();
    }

    public void HireExtraBuilder(int durationMinutes)
    {
        // Read before the data changes, since afterwards a first hire would look like an extension
        // too. An extension leaves the number of builders as it was, so the numbers are reported
        // only for a new hire.
        var isExtension = SecondBuilderExpiry != null;
        if (isExtension) Data.hiredBuilderMinutesDuration += durationMinutes;
        else (Data.hiredBuilderStartTimestamp, Data.hiredBuilderMinutesDuration) = (Now, durationMinutes);
        ScheduleExpiry();
        if (!isExtension) ReportNumbers();
        analytics.ReportBuilderHired(isExtension);
    }

    public int TryAssignBuilder(long constructionEndTimestamp)
    {
        // Slot 0 is tried first, so the main builder is used before the second one.
        var slot = players.LocalPlayer == null ? -1 : Enumerable.Range(0, TotalBuilders).FirstOrDefault(IsFree, -1);
        if (slot >= 0) FreeAt(slot) = constructionEndTimestamp;
        return slot;
    }

    public void MoveBuilder(int builderSlot, long from, long to)
    {
        // The slot is checked first because FreeAt treats every number except 0 as the second
        // builder.
        if (builderSlot is MAIN_BUILDER_SLOT or SECOND_BUILDER_SLOT && FreeAt(builderSlot) == from) FreeAt(builderSlot) = to;
    }

    /// <summary>
    /// Part seconds are dropped: 1,999 ms left gives 1, and 999 ms gives 0 although the builder is
    /// still busy.
    /// </summary>
    public long GetSecondsUntilAnyBuilderAvailable() => Math.Max(0, (Enumerable.Range(0, TotalBuilders).Min(slot => FreeAt(slot)) - Now) / 1000);

    /// Corrects the time at which the hire of the second builder ends, after the system clock was changed.
    internal void AdjustToClock()
    {
        // The end is corrected as a local copy and then turned back into a start, because start
        // and length are what the data holds. For 60 minutes, the start is the end minus 3,600,000
        // ms.
        var (length, end) = (TimeSpan.FromMinutes(Data.hiredBuilderMinutesDuration), HireEnd);
        DateTimeUtils.AdjustEndToClock(clock, length, ref end, ref Data.laterHireEndTimestamp);
        Data.hiredBuilderStartTimestamp = end - (long)length.TotalMilliseconds;
        ScheduleExpiry();
    }

    /// <summary>
    /// Returns a reference into the save data, so that assigning to FreeAt(slot) changes the stored
    /// time.
    /// </summary>
    ref long FreeAt(int slot) => ref slot == MAIN_BUILDER_SLOT ? ref Data.mainBuilderAvailableAtTimestamp : ref Data.secondBuilderAvailableAtTimestamp;
    bool IsFree(int slot) => FreeAt(slot) <= Now;

    void ScheduleExpiry()
    {
        // Schedules nothing without an expiry. When the event runs, AdjustToClock comes back here
        // and schedules again if the corrected end is still ahead.
        if (SecondBuilderExpiry is { } end) expiryEventId = scheduler.Schedule(new(end, () =>
        {
            AdjustToClock();                                      // the clock may have been corrected just now
            ReportNumbers();
        }), expiryEventId);
    }

    void ReportNumbers()
    {
        analytics.RefreshEmpireBuilders(TotalBuilders);
        SafeInvoker.Run(() => signals.TryFireEmpty<EmpireBuilderNumbersChangedSignal>());
    }
}
