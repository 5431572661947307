/*
 * Runs a building's construction from payment to the new level. Starting one reserves a builder,
 * pays, saves the times and passes them to HandlePersistedConstructionData, which either schedules
 * the end or completes the construction at once. Timer, skip and overdue construction all end in
 * FinalizeConstruction, the one place here that raises the level. The saved data hold the state,
 * and only the id of the scheduled event is kept in memory. Changes to the saved construction and
 * its payment happen within a save transaction.
 */
using Game.Notifications;
using Game.Players;
using Game.Rewards;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Infrastructure.Logging;

namespace Game.Empire.Structures;

public partial class StructureManager
{
    const string SKIP_SINK = "ConstructionSkip", REMINDERS = IDeviceNotificationsHelper.NOTIF_CONSTRUCTION, COMPLETED_ICON = "hammer";

    /// <summary>
    /// Null if no end is scheduled. Handed back to the scheduler on rescheduling, so it must be
    /// kept up to date.
    /// </summary>
    long? constructionEndedEventId;

    /// <summary>
    /// Also false for a construction that is due but not finalized yet. Compare Construction with
    /// null to tell this from having none.
    /// </summary>
    public bool IsUnderConstruction => Construction is { } construction && Now < construction.completeAtRoundedTimestamp;
    public int? ConstructionAssignedBuilderSlot => Construction?.assignedBuilderSlot;
    public long ConfiguredSecondsToNextLevel => NextCosts.SecondsCost;
    /// <summary>
    /// Timestamps are in milliseconds and the division rounds down: 1999 ms left give 1 second.
    /// Without a construction this is the full time of the next level.
    /// </summary>
    public long SecondsUntilNextLevel
        => Construction is { } construction ? Math.Max(0, (construction.completeAtRoundedTimestamp - Now) / 1000) : ConfiguredSecondsToNextLevel;
    /// <summary>
    /// At least 1 diamond, even with 0 seconds left. Before a construction starts it prices the
    /// full time, which PayForAndSkipNewConstruction relies on.
    /// </summary>
    public int InstantBuildDiamondsCost => Math.Max(1, GameConsts.Empire.GetDiamondCostForSeconds(SecondsUntilNextLevel));

    EmpireConstructionSaveData? Construction => Deps.localPlayerProvider.LocalPlayer?.data.EmpireData.Find(StructureType, StructureId)?.construction;
    string ReminderId => $"construction.{StructureId}";

    public ConstructionOutcome PayForAndStartNewConstruction()
    {
        if (FindBlockReason() is { } obstacle) return obstacle;
        var (now, end) = (Now, Now + ConfiguredSecondsToNextLevel * 1000);
        // The builder is reserved before anything is paid, so a lack of builders costs the player
        // nothing.
        var builder = Deps.buildersManager.TryAssignBuilder(end);
        if (builder < 0) return ConstructionOutcome.NoBuilderFree;

        using var transaction = Deps.saveGameService.BeginTransaction(forceCloudSave: true);
        // Must precede the handling below: a construction of 0 seconds is finalized there at once,
        // and NextCosts would then be those of the following level.
        Pay(isInstantBuild: false);
        Data.construction = new() { startedAtRoundedTimestamp = now, completeAtRoundedTimestamp = end, targetLevel = Level + 1, assignedBuilderSlot = builder };
        HandlePersistedConstructionData();
        return ConstructionOutcome.Done;
    }

    public ConstructionOutcome PayForAndSkipNewConstruction()
    {
        if (FindBlockReason() is { } obstacle) return obstacle;
        using var transaction = Deps.saveGameService.BeginTransaction(forceCloudSave: true);
        // Diamonds come first, so that a refusal leaves the other goods untouched. No builder is
        // needed, since nothing has to run.
        if (!Player.SpendDiamonds(InstantBuildDiamondsCost, SKIP_SINK)) return ConstructionOutcome.DiamondsMissing;
        Pay(isInstantBuild: true);
        FinalizeConstruction();
        return ConstructionOutcome.Done;
    }

    public ConstructionOutcome SkipRunningConstruction()
    {
        if (!IsUnderConstruction) return ConstructionOutcome.NothingToDo;
        using (Deps.saveGameService.BeginTransaction(forceCloudSave: true))
        {
            if (!Player.SpendDiamonds(InstantBuildDiamondsCost, SKIP_SINK)) return ConstructionOutcome.DiamondsMissing;
            // The goods were paid when the construction started, so only diamonds are charged
            // here.
            FinalizeConstruction();
        }
        Deps.signalBus.TryFire(new ConstructionDiamondSkipCompletedSignal(this));
        return ConstructionOutcome.Done;
    }

    public void ApplySpeedup(long secondsToReduce)
    {
        if (secondsToReduce <= 0 || !IsUnderConstruction) return;
        using var transaction = Deps.saveGameService.BeginTransaction(forceCloudSave: true);
        // The new end may lie in the past: with 100 seconds left and a reduction of 300, the
        // handling below finalizes the construction immediately.
        MoveEnd(Construction!.completeAtRoundedTimestamp - secondsToReduce * 1000);
        HandlePersistedConstructionData();
    }

    public bool CancelOngoingConstruction()
    {
        if (!IsUnderConstruction) return false;
        // Read before the construction is cleared, because SecondsUntilNextLevel would then return
        // the full configured time and the start would be gone.
        var (started, remaining, costs) = (Construction!.startedAtRoundedTimestamp, SecondsUntilNextLevel, NextCosts);
        using (Deps.saveGameService.BeginTransaction(forceCloudSave: true))
        {
            ClearConstruction();
            List<PlayerReward> refund = [];
            costs.FillRefundRewards(refund);
            Player.CollectRewards(refund, new("RefundCancelConstruction"));
        }
        // An elapsed time of -1 reports that no start time was saved.
        Deps.analyticsManager.ReportBuildingUpgradeCanceled(StructureType, NextLevel, costs,
            elapsedSeconds: started > 0 ? Math.Max(0, (Now - started) / 1000) : -1, remaining);
        Deps.signalBus.TryFire(new EmpireStructureUpgradeCanceledSignal(this));
        return true;
    }

    /// Completes a saved construction if it is due, otherwise schedules its end.
    internal void HandlePersistedConstructionData()
    {
        if (Construction is not { } construction) return;

        // If the system clock or the construction times have changed, limit the remaining time to that of a new construction.
        construction.startedAtRoundedTimestamp = Math.Min(construction.startedAtRoundedTimestamp, Now);
        // For a start at 10:00 and a duration of one hour, a saved end of 13:00 is moved to 11:00.
        // An earlier end, as after a speedup, is kept. Without a saved start, the time counts from
        // now.
        var latest = (construction.startedAtRoundedTimestamp > 0 ? construction.startedAtRoundedTimestamp : Now) + ConfiguredSecondsToNextLevel * 1000;
        if (latest < construction.completeAtRoundedTimestamp) MoveEnd(latest);
        if (!IsUnderConstruction)
        {
            FinalizeConstruction();
            return;
        }

        Schedule(ref constructionEndedEventId, construction.completeAtRoundedTimestamp, ScheduledFinalizeConstruction);
        Deps.deviceNotificationsHelper.RegisterNotification(
            "LocalNotifications.Construction.Complete.Body".Translate(("structureName", LocalizedName), ("level", NextLevel)), SecondsUntilNextLevel,
            settingsKey: REMINDERS, identifier: ReminderId, title: "LocalNotifications.Construction.Complete.Title".Translate());
        // Listeners also get this after a speedup or a clock adjustment, not just when a
        // construction begins.
        SafeInvoker.Run(() => Deps.signalBus.TryFire(new EmpireStructureConstructionStartingSignal(this)));
    }

    protected void Schedule(ref long? eventId, long timestamp, Action action) =>
        eventId = Deps.constructionScheduler.Schedule(new(timestamp.localTimeFromTimestamp(), action), eventId);

    /// <summary>
    /// Can be called repeatedly, since without an id there is nothing to remove.
    /// </summary>
    protected void Unschedule(ref long? eventId)
    {
        if (eventId is { } id) Deps.constructionScheduler.Remove(id);
        eventId = null;
    }

    /// Called after the building's new level was saved, before listeners are notified.
    protected virtual void OnLevelReached() { }

    /// The reason why no new construction can start. Null if it can. A construction that is due but not completed yet also prevents a new one, since the
    /// player wanted that level, not the one after it.
    ConstructionOutcome? FindBlockReason() => Construction != null || !IsUpgradable ? ConstructionOutcome.NothingToDo
        : !IsMeetingRequirementsForNextLevel ? ConstructionOutcome.RequirementMissing
        : null;

    /// <summary>
    /// Must run while the level is still the old one, because costs and reported level are derived
    /// from it.
    /// </summary>
    void Pay(bool isInstantBuild)
    {
        var costs = NextCosts;
        Player.Pay(costs, "BuildStructure");
        Deps.analyticsManager.ReportBuildingUpgradeStarted(StructureType, NextLevel, costs, isInstantBuild);
    }

    void MoveEnd(long end)
    {
        var construction = Construction!;
        // The builder's entry is moved with its old end time, so this has to happen before that
        // time is overwritten.
        Deps.buildersManager.MoveBuilder(construction.assignedBuilderSlot, from: construction.completeAtRoundedTimestamp, to: end);
        construction.completeAtRoundedTimestamp = end;
    }

    void ClearConstruction()
    {
        Unschedule(ref constructionEndedEventId);
        // An instant build arrives here without a saved construction and has no builder or
        // reminder to clear.
        if (Construction is not { } construction) return;
        Deps.buildersManager.MoveBuilder(construction.assignedBuilderSlot, from: construction.completeAtRoundedTimestamp, to: 0);
        Deps.deviceNotificationsHelper.ClearNotification(REMINDERS, ReminderId);
        Data.construction = null;
    }

    void FinalizeConstruction()
    {
        using var transaction = Deps.saveGameService.BeginTransaction(forceCloudSave: true);
        // Taken before the level rises, since NextCosts would otherwise belong to the level after
        // the completed one.
        var costs = NextCosts;
        ClearConstruction();
        // Max keeps a saved level above the last definition: at level 12 with 10 definitions
        // NextLevel is 10, and the level stays 12.
        Data.level = Math.Max(Level, NextLevel);
        OnLevelReached();
        Deps.analyticsManager.ReportBuildingUpgradeCompleted(StructureType, Level, costs);
        SafeInvoker.Run(() => Deps.signalBus.TryFire(new EmpireStructureUpgradedSignal(this)));
        SafeInvoker.Run(() => OnConstructionComplete?.Invoke());
        Deps.sideQuestManager.NotifyQueryMissions();
    }

    /// <summary>
    /// Reached only through the scheduler, and the only completion that shows an in-game message.
    /// Skipped and overdue constructions go straight to FinalizeConstruction.
    /// </summary>
    void ScheduledFinalizeConstruction()
    {
        if (Construction == null) return;
        FinalizeConstruction();
        Deps.signalBus.TryFire(new PresentSimpleNotificationSignal(
            "Empire.ConstructionComplete.InGameNotification.Title".Translate(),
            "Empire.ConstructionComplete.InGameNotification.Body".Translate(("structureName", FullyQualifiedNameWithSprite)), COMPLETED_ICON));
    }
}
