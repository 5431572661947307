using Game.Arena;
using Game.Arena.Bots;
using Game.Battles;
using Game.Empire.Structures;
using Game.Rewards;
using Infrastructure.Clocks;
using Infrastructure.Diagnostics;

namespace Game.Empire.Raids;

/// Schedules the enemies' raids on the player's towers, one at a time. A raid is pending until its time window begins, and active until it is decided by a
/// battle or by the end of the window.
public sealed partial class TowerAttackOrchestrator(
    StructureManagerDependencies deps, IEventScheduler attacksScheduler, IRuzOriBotsGenerator ruzOriBotsGenerator, TowerStructureDefinition towers,
    ExpiredRaidResolver expiredRaids, IRewardDataContainer rewards)
{
    const int DEFAULT_ATTACK_WINDOW_MINUTES = 30;
    const long MINUTE = 60_000;

    bool isOpen;

    /// The running battle that decides the raid on a tower. The raid doesn't end before this battle does.
    BattleInfo? decidingBattle;

    /// True while the player can fight the current raid on one of the kingdom's towers.
    public bool IsAttackWindowActive => State.activeAttackEndTimestamp > Now;
    public long SecondsUntilEndActiveWindowEnds => Math.Max(0, (State.activeAttackEndTimestamp - Now) / 1000);
    public TowerStructureManager? ActiveTowerManager => Tower(State.activeStructureId);

    public TowerAttackDefinition? ActiveAttack => State.activeAttackNumber < 1 ? null
        : TowerAttackDefinition.Create(State.activeAttackNumber, ActiveTowerManager?.Level ?? 0, deps, State.activeTowerLevelRequirement);

    /// The enemies who attack one of the kingdom's towers in the current raid. Generated once per raid and then saved.
    public IReadOnlyList<RuzOriCharacterSDO> ActiveEnemyParty => State.activeEnemyParty ?? [];

    internal TowerAttackStateSaveData State => deps.localPlayerProvider.LocalPlayer?.data.EmpireData.TowerAttacks.State ?? new();

    long Now => deps.timeProvider.Now.toRoundedTimestamp();
    bool HasOpenTower => deps.empireManager.Structures.Any(structure => structure is TowerStructureManager { IsInLockedZone: false });

    /// The number of the next raid on one of the player's towers. A lost raid is repeated.
    int NextAttackNumber => Math.Max(State.lastAttackNumber, Math.Max(State.activeAttackNumber, State.pendingAttackNumber)) switch
    {
        >= 1 and var last when State.didLoseLastAttack => last,
        >= 1 and < int.MaxValue and var last => last + 1,
        _ => 1,
    };

    /// Ends or begins a raid on one of the kingdom's towers if it is due, or schedules the next one. Called when the game starts and when the player returns
    /// to the kingdom; raids never begin at other times.
    public void TryInitializeState()
    {
        if (!isOpen || decidingBattle != null) return;
        CorrectFutureTimes();
        if (State.activeAttackEndTimestamp != 0) ResumeActiveWindow();
        else if (State.nextAttackTimestamp != 0 || State.pendingAttackNumber != 0) ResumePendingAttack();
        else TryScheduleNewAttackWindow();
    }

    public List<PlayerReward> GenerateRewards(int attackNumber) => rewards.GenerateRewards(1, TowerAttackDefinition.Create(attackNumber, 0, deps).RewardBundle);

    internal void Start()
    {
        isOpen = true;
        deps.signalBus.Subscribe<BattleStartingSignal>(OnBattleStarting);
        TryInitializeState();
    }

    internal void Stop()
    {
        (isOpen, decidingBattle) = (false, null);
        deps.signalBus.TryUnsubscribe<BattleStartingSignal>(OnBattleStarting);
        attacksScheduler.Reset();
    }

    /// Corrects the times of the enemies' raids on the player's towers after the system clock was set back.
    internal void AdjustToClock()
    {
        CorrectFutureTimes();
        if (State.activeAttackEndTimestamp != 0 || State.nextAttackTimestamp != 0) TryInitializeState();
    }

    /// Ends the raid on the player's tower with the result of a battle. False if the battle doesn't count, because it was aborted or began after the raid had
    /// ended.
    internal bool TryResolveWith(BattleInfo battle, BattleInfoResult result)
    {
        if (battle != decidingBattle) return false;
        decidingBattle = null;
        var isFoughtOut = result is BattleInfoResult.Victory or BattleInfoResult.Defeat or BattleInfoResult.Retreat;
        if (isFoughtOut) FinalizeAttack(isWon: result == BattleInfoResult.Victory);
        else Schedule(State.activeAttackEndTimestamp, FinalizeAttackWindow);
        return isFoughtOut;
    }

    void OnBattleStarting(BattleStartingSignal signal)
    {
        if (IsAttackWindowActive && signal.BattleInfo.TowerAttackNumber == State.activeAttackNumber) decidingBattle = signal.BattleInfo;
    }

    void TryScheduleNewAttackWindow()
    {
        var state = State;
        if (Now < state.lastScheduledAttackTimestamp + state.lastScheduledCooldownMinutes * MINUTE || !HasOpenTower) return;
        using var transaction = deps.saveGameService.BeginTransaction();
        var raid = EnsurePendingAttackData();
        if (Tower(state.pendingStructureId) is not { } tower) return;
        (state.lastScheduledAttackTimestamp, state.lastScheduledCooldownMinutes) = (Now, raid.CooldownMinutes);
        BugsnagWrapper.Breadcrumb($"Starting {tower.StructureClass} Tower attack window now.");
        BeginAttackWindow(Now);
    }

    void ResumePendingAttack()
    {
        if (!HasOpenTower) return;
        using var transaction = deps.saveGameService.BeginTransaction();
        var (raid, state) = (EnsurePendingAttackData(), State);
        if (Tower(state.pendingStructureId) == null) return;
        if (state.nextAttackTimestamp == 0) state.nextAttackTimestamp = Now + raid.CooldownMinutes * MINUTE;
        if (state.nextAttackTimestamp <= Now) BeginAttackWindow(state.nextAttackTimestamp);
        else Schedule(state.nextAttackTimestamp, () => BeginAttackWindow(Now));
    }

    TowerAttackDefinition EnsurePendingAttackData()
    {
        var state = State;
        if (state.pendingAttackNumber < 1) (state.pendingAttackNumber, state.pendingAttackWindowMinutes) = (NextAttackNumber, 0);
        var raid = TowerAttackDefinition.Create(state.pendingAttackNumber, Tower(state.pendingStructureId)?.Level ?? 0, deps);
        if (state.pendingAttackWindowMinutes < 1 || state.pendingAttackEnemyPower < 1)
            (state.pendingAttackWindowMinutes, state.pendingAttackEnemyPower) = (raid.AttackWindowMinutes, raid.EstimateEnemyPower());
        state.pendingStructureId = (Tower(state.pendingStructureId) ?? deps.TowerOf(raid.TargetTowerClass))?.StructureId;
        return raid;
    }

    void BeginAttackWindow(long start)
    {
        var state = State;
        if (Tower(state.pendingStructureId) is not { } tower) return;
        using var transaction = deps.saveGameService.BeginTransaction();
        state.activeStructureId = tower.StructureId;
        state.activeAttackNumber = state.pendingAttackNumber;
        state.activeAttackEnemyPower = state.pendingAttackEnemyPower;
        state.activeTowerLevelRequirement = TowerAttackDefinition.Create(state.activeAttackNumber, tower.Level, deps).TowerLevelRequirement;
        state.activeAttackEndTimestamp = start + Math.Max(DEFAULT_ATTACK_WINDOW_MINUTES, state.pendingAttackWindowMinutes) * MINUTE;
        (state.lastAttackNumber, state.didFinalizeAttack) = (state.activeAttackNumber, false);
        state.pendingStructureId = null;
        state.pendingAttackNumber = 0;
        state.pendingAttackWindowMinutes = 0;
        state.pendingAttackEnemyPower = 0;
        state.nextAttackTimestamp = 0;

        var isInTime = IsAttackWindowActive;
        ResumeActiveWindow();
        if (isInTime) tower.HandleAttackStateChanged();
    }

    void ResumeActiveWindow()
    {
        var state = State;
        if (ActiveAttack is not { } raid || (ActiveTowerManager ?? deps.TowerOf(raid.TargetTowerClass)) is not { } tower)
        {
            ClearActiveWindow();
            deps.saveGameService.Save();
            return;
        }

        state.activeStructureId = tower.StructureId;
        if (!IsAttackWindowActive)
        {
            FinalizeAttackWindow();
            TryScheduleNewAttackWindow();
            return;
        }

        if (ActiveEnemyParty.Count == 0) PopulateActiveEnemyParty(raid);
        Schedule(state.activeAttackEndTimestamp, FinalizeAttackWindow);
        tower.RefreshAttackWarningState();
    }

    void PopulateActiveEnemyParty(TowerAttackDefinition raid)
    {
        using var transaction = deps.saveGameService.BeginTransaction();
        var (_, party, _) = ruzOriBotsGenerator.GenerateEnemyPartyByDaysPlayed(towers.BotsOfDay(raid.EffectiveDays),
            raid.EffectiveDays, raid.EnemyFaction, raid.PartySize);
        State.activeEnemyParty = [.. party.Select(RuzOriCharacterSDO.Of)];
    }

    /// Ends a raid on a tower of the player's kingdom that he hasn't fought in time: the estimated power decides who wins.
    void FinalizeAttackWindow()
    {
        if (decidingBattle != null || ActiveTowerManager is not { } tower) return;
        using var transaction = deps.saveGameService.BeginTransaction();
        var isWon = tower.DefenderPower > State.activeAttackEnemyPower;
        expiredRaids.Settle(tower, State.activeAttackNumber, isWon);
        FinalizeAttack(isWon);
    }

    void FinalizeAttack(bool isWon)
    {
        using var transaction = deps.saveGameService.BeginTransaction();
        var (tower, state) = (ActiveTowerManager, State);
        (state.didFinalizeAttack, state.didLoseLastAttack) = (true, !isWon);
        ClearActiveWindow();
        tower?.HandleAttackStateChanged();
    }

    void ClearActiveWindow()
    {
        var state = State;
        attacksScheduler.Reset();
        state.activeStructureId = null;
        state.activeAttackNumber = 0;
        state.activeAttackEnemyPower = 0;
        state.activeAttackEndTimestamp = 0;
        state.activeEnemyParty = null;
    }

    /// Corrects the times of raids on the kingdom's towers that were saved while the system clock was ahead. Otherwise the next raid would be delayed.
    void CorrectFutureTimes()
    {
        var (state, now) = (State, Now);
        var ahead = Math.Max(0, state.lastScheduledAttackTimestamp - now);
        state.lastScheduledAttackTimestamp -= ahead;
        if (state.activeAttackEndTimestamp > now)
            state.activeAttackEndTimestamp = Math.Min(state.activeAttackEndTimestamp - ahead, now + TowerAttackDefinition.LONGEST_WINDOW_MINUTES * MINUTE);
        state.nextAttackTimestamp = Math.Min(state.nextAttackTimestamp, now + TowerAttackDefinition.LONGEST_COOLDOWN_MINUTES * MINUTE);
    }

    /// Schedules the start or the end of the time in which the player can fight the enemies' raid on one of his towers. Replaces what was scheduled before.
    void Schedule(long timestamp, Action action)
    {
        attacksScheduler.Reset();
        attacksScheduler.Schedule(new(timestamp.localTimeFromTimestamp(), action));
    }

    TowerStructureManager? Tower(string? structureId)
        => structureId == null ? null : deps.empireManager.GetOrCreateStructureManager(structureId) as TowerStructureManager;
}
