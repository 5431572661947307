/*
 * Runs one producing building: it counts complete production cycles since the last payout and
 * turns them into resources. While production is online, a scheduled event calls PayoutAndRestart
 * at the end of a cycle, which pays, refreshes the workers and schedules the next event. After an
 * absence, EmpireProductionManager calls TakeDueProduction and then StartOnlineProduction on each
 * mine. The saved LastPayout is the basis of both ways, so time isn't paid twice.
 * ActiveLevelDefinition isn't saved, so Start must run before production is calculated.
 */
using Game.Characters;
using Game.Empire.Catalogue;
using Game.Empire.Structures;
using Game.Players;
using Game.Rewards;
using Infrastructure.Localization;
using Infrastructure.Logging;

namespace Game.Empire.Production;

public sealed class ProducingStructureManager(StructureManagerDependencies deps, EmpireStructureInstance instance)
    : AssignableStructureManager(deps, instance), IProducingStructureManager
{
    /// <summary>
    /// Not null while a payout is scheduled, which also tells other methods that online production
    /// is running.
    /// </summary>
    long? payoutEventId;

    public event Action<PlayerReward>? OnShowRewardNeeded;

    public int ProductionTimeInSeconds => Instance.Definition.ProductionCycleSeconds;
    /// <summary>
    /// Timestamps are in milliseconds. With a cycle of 600 seconds and a payout 200 seconds ago,
    /// this is -200 + 600 = 400. The clamp covers overdue payouts and a LastPayout in the future.
    /// </summary>
    public int SecondsUntilNextPayout => (int)Math.Clamp((LastPayout - Now) / 1000 + ProductionTimeInSeconds, 0, ProductionTimeInSeconds);

    public ProducingStructureLevelDefinition? LevelMatchingDefinition => At(Level);

    // Stored instead of calculated, so that the production with the previous workers and level can still be credited after a change.
    public ProducingStructureLevelDefinition? ActiveLevelDefinition { get; private set; }
    public (int Stars, int AscensionStars) ActiveWorkersSummary { get; private set; }

    public ProductionState ProductionState => ActiveLevelDefinition is not { } active ? ProductionState.NotProducing
        : active.Level < Level ? ProductionState.SubOptimal
        : ProductionState.Optimal;

    public override int AllowedSlots => LevelMatchingDefinition?.WorkersCount ?? 0;

    public bool HasAdditionalAssignableHeroes =>
        Player.GetCharactersByStatus(CharacterWorldStatus.Reserves).Any(hero => Instance.AssignmentRules.All(rule => rule.IsCharacterValid(hero)));

    /// <summary>
    /// Empty if the building isn't built or has no next level, as there is nothing to compare.
    /// </summary>
    public override IReadOnlyList<BonusViewData> BonusViewDatas => (At(Level), At(NextLevel)) is ({ } now, { } next)
        ? [new ValueBonusViewData("Empire.Production".Translate(), now.QuantityPerTimeUnit, next.QuantityPerTimeUnit)]
        : [];

    IEnumerable<ProducingStructureLevelDefinition> Levels => Instance.LevelDefinitions.Cast<ProducingStructureLevelDefinition>();
    bool IsActiveProduction => ActiveLevelDefinition is { QuantityPerTimeUnit: > 0 } && ProductionTimeInSeconds > 0;

    /// <summary>
    /// Start of the unpaid time, in milliseconds. 0 means that production hasn't begun yet.
    /// </summary>
    long LastPayout
    {
        get => ((EmpireProducingStructureSaveData)Data).lastPayoutAtRoundedTimestamp;
        set => ((EmpireProducingStructureSaveData)Data).lastPayoutAtRoundedTimestamp = value;
    }

    /// <summary>
    /// Finds the lowest matching level only because the definitions are in ascending order.
    /// </summary>
    public int GetLevelWhereWorkerNumIsUnlocked(int workersCount) => Levels.FirstOrDefault(level => level.WorkersCount >= workersCount)?.Level ?? -1;
    public override int GetLockLevelForSlot(int slotIndex) => GetLevelWhereWorkerNumIsUnlocked(slotIndex + 1);

    /// Returns what the building has produced in all complete production cycles since the last payout, and marks it as paid. The caller must give it to the
    /// player. An incomplete cycle is lost.
    internal (ResourcesTriplet Goods, int Seconds) TakeDueProduction()
    {
        if (Level == 0) return default;
        // Time without production, or with an unset or future timestamp, must not be paid later,
        // so counting begins anew.
        if (!IsActiveProduction || LastPayout == 0 || LastPayout > Now) LastPayout = Now;
        var seconds = (int)Math.Min((Now - LastPayout) / 1000, Deps.configProvider.MaxOfflineProductionSeconds);
        // LastPayout stays as it is here, so that a cycle in progress can still be completed.
        if (!IsActiveProduction || seconds < ProductionTimeInSeconds) return default;
        LastPayout = Now;
        // The division drops incomplete cycles: 1500 seconds with a cycle of 600 and a quantity of
        // 10 give 2 * 10 = 20.
        return (ResourcesTriplet.Of(StructureType, seconds / ProductionTimeInSeconds * ActiveLevelDefinition!.QuantityPerTimeUnit), seconds);
    }

    internal void StartOnlineProduction()
    {
        Unschedule(ref payoutEventId);
        if (!IsActiveProduction) return;
        if (LastPayout == 0) LastPayout = Now;
        // Counted from the last payout instead of from now, so a cycle in progress keeps its
        // elapsed time.
        Schedule(ref payoutEventId, LastPayout + ProductionTimeInSeconds * 1000L, PayoutAndRestart);
    }

    internal void HaltOnlineProduction()
    {
        PayoutDueOnlineCycles();
        Unschedule(ref payoutEventId);
    }

    protected internal override void Start()
    {
        base.Start();
        RefreshActiveWorkers();
    }

    protected internal override void Stop()
    {
        base.Stop();
        Unschedule(ref payoutEventId);
    }

    protected internal override void AdjustToClock()
    {
        base.AdjustToClock();
        // Paying resets a LastPayout that is now in the future, and the event is scheduled anew
        // from there.
        if (payoutEventId != null) PayoutAndRestart();
    }

    protected override void OnTeamChanged() => PayoutAndRestart();

    protected override void OnLevelReached()
    {
        // If no payout is scheduled, the simulation isn't running, and this time is credited later together with the rest of the absence.
        if (payoutEventId != null) PayoutDueOnlineCycles();
        RefreshActiveWorkers();
        StartOnlineProduction();
    }

    ProducingStructureLevelDefinition? At(int level) => Instance.Definition.AtLevel<ProducingStructureLevelDefinition>(level);

    /// <summary>
    /// The order matters: due cycles are paid with the stored ActiveLevelDefinition before the
    /// refresh replaces it, and the new schedule depends on the refreshed one.
    /// </summary>
    void PayoutAndRestart()
    {
        PayoutDueOnlineCycles();
        RefreshActiveWorkers();
        StartOnlineProduction();
    }

    void PayoutDueOnlineCycles()
    {
        var (resources, _) = TakeDueProduction();
        if (resources == default) return;
        using var transaction = Deps.saveGameService.BeginTransaction();
        Player.AwardProducingResourceSilently(resources.wood, resources.iron, resources.gold);
        // Index 0 exists because the resources aren't all zero, and it is the only entry because a
        // building produces a single resource.
        SafeInvoker.Run(() => OnShowRewardNeeded?.Invoke(resources.ToRewards()[0]));
    }

    void RefreshActiveWorkers()
    {
        var team = AssignedTeam;
        var (stars, ascension) = ActiveWorkersSummary = (team.Sum(hero => hero.Rank), team.Sum(hero => hero.AscensionLevel));
        // Take(Level) excludes levels that aren't built yet. At level 5, with a team that only
        // meets the requirements up to level 3, this is level 3 and the state is SubOptimal. At
        // level 0 it is null.
        ActiveLevelDefinition = Levels.Take(Level)
            .LastOrDefault(level => level.RequiredStarsForFullProduction <= stars && level.RequiredAscensionStarsForFullProduction <= ascension);
    }
}
