/*
 * Computes how strongly a tower is defended and whether the running raid threatens it. The defence
 * is the sum of the war machine, a character built from the tower's level, and the assigned heroes
 * and dragon. The orchestrator reads this sum when a raid's window ends unfought, and calls back
 * when a raid begins or is decided. Those calls, like changes of team or level, lead to
 * RefreshAttackWarningState, which raises its event only when the warning flips.
 */
using Game.Campaign;
using Game.Characters;
using Game.Characters.Definitions;
using Game.Empire.Catalogue;
using Game.Empire.Structures;
using Game.StaticData;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Logging;

namespace Game.Empire.Raids;

/// A tower with its war machine and its defenders. The raids themselves are managed by TowerAttackOrchestrator.
public sealed class TowerStructureManager(
    StructureManagerDependencies deps, EmpireStructureInstance instance, TowerStructureDefinition towers, TowerAttackOrchestrator attackOrchestrator,
    ICharacterFactory characters, IUnlockConditionsManager unlocks) : AssignableStructureManager(deps, instance), ITowerStructureManager
{
    (int TowerLevel, ICharacter? Character) warMachine;
    /// <summary>
    /// The warning state that listeners were last told. It starts as false, so a first refresh
    /// without a threat raises nothing.
    /// </summary>
    bool lastIsAttackWarningActive;

    /// <summary>
    /// Raised with the new value of ShouldShowAttackWarning, however much time the window has left.
    /// </summary>
    public event Action<bool>? OnIsAttackInLessThanOneHourChanged;

    public CharacterClasses? StructureClass => Instance.StructureClass;
    public string StructureClassTranslated => StructureClass?.Translate() ?? "Unknown";

    public override bool IsDragonSlotUnlocked => unlocks.IsUnlocked(UnlockItemType.Dragons);
    public int WarMachinePower => GetWarMachineCharacter(allowCache: true)?.Power ?? 0;
    public int AssignedPartyPartyPower => AssignedTeam.Sum(hero => hero.Power) + (AssignedDragon?.Power ?? 0);
    public int DefenderPower => WarMachinePower + AssignedPartyPartyPower;

    /// <summary>
    /// The orchestrator runs one raid for the whole kingdom, so its window counts here only if this
    /// tower is the active structure.
    /// </summary>
    public bool IsAttackWindowActive => attackOrchestrator.IsAttackWindowActive && attackOrchestrator.State.activeStructureId == StructureId;
    public long SecondsToAttackWindowEnd => IsAttackWindowActive ? attackOrchestrator.SecondsUntilEndActiveWindowEnds : 0;
    public int ActiveAttackEnemyPower => IsAttackWindowActive ? attackOrchestrator.State.activeAttackEnemyPower : 0;
    public bool ShouldShowAttackWarning => IsAttackWindowActive && ActiveAttackEnemyPower > DefenderPower;

    public override IReadOnlyList<BonusViewData> BonusViewDatas
        => (GetWarMachineCharacter(allowCache: true), CreateWarMachineCharacterForLevel(NextLevel)) is ({ } now, { } next)
        ? [new CharacterComparisonBonusViewData("Empire.Tower.WarMachineLevel".Translate(), now, next)]
        : [];

    public ICharacter? GetWarMachineCharacter(bool allowCache)
    {
        if (!allowCache) return CreateWarMachineCharacterForLevel(Level);
        // The level is the cache key, so the machine is rebuilt on the first read after a level
        // change. Calls without the cache neither read nor update it.
        if (warMachine.TowerLevel != Level) warMachine = (Level, CreateWarMachineCharacterForLevel(Level));
        return warMachine.Character;
    }

    public ICharacter? CreateWarMachineCharacterForLevel(int level) => Instance.Definition.UpToLevel<TowerStructureLevelDefinition>(level) is { } step
        ? characters.CreateCharacter(ResolveWarMachineCharacterId(), step.WarMachineLevel,
            Player, step.WarMachineRank, step.WarMachineAscension, shouldCacheStats: false)
        : null;

    /// Notifies listeners that a raid on this tower has begun or ended, and updates how the tower is shown.
    internal void HandleAttackStateChanged()
    {
        // When a raid was decided, the orchestrator has already cleared its active state, so the
        // signal carries false; after a start it carries true.
        SafeInvoker.Run(() => Deps.signalBus.TryFire(new TowerAttackStateChangedSignal(IsAttackWindowActive)));
        RefreshAttackWarningState();
        RequestStructureViewRefresh();
    }

    protected override void OnTeamChanged() => RefreshAttackWarningState();
    protected override void OnLevelReached() => RefreshAttackWarningState();

    internal void RefreshAttackWarningState()
    {
        if (ShouldShowAttackWarning == lastIsAttackWarningActive) return;
        // Flipped before the event, so that a listener who causes another refresh doesn't raise it
        // again.
        lastIsAttackWarningActive = !lastIsAttackWarningActive;
        SafeInvoker.Run(() => OnIsAttackInLessThanOneHourChanged?.Invoke(lastIsAttackWarningActive));
    }

    /// <summary>
    /// Gives the machine the tower's class: if the configured character inflates and has another
    /// class, the id is composed from both. For example, machine 7 and class value 3 add 73 to the
    /// base id. Otherwise, or if the tower has no class, the configured id is used.
    /// </summary>
    int ResolveWarMachineCharacterId() =>
        StructureClass is { } characterClass && DataLoader.GetCharactersBaseDataByID(towers.WarMachineCharacterId) is { ShouldInflate: true } machine
            && machine.classId != characterClass
            ? CharacterBaseData.DUPLICATE_CHARACTER_BASE_ID + 10 * machine.id + (int)characterClass
            : towers.WarMachineCharacterId;
}

static class TowerLookupExtensions
{
    /// <summary>
    /// Uses the first configured tower of the class; null if there is none.
    /// </summary>
    public static TowerStructureManager? TowerOf(this StructureManagerDependencies deps, CharacterClasses characterClass) =>
        deps.configProvider.GetStructureInstances(EmpireStructureType.DefenseTower, characterClass) is [var first, ..]
            ? deps.empireManager.GetOrCreateStructureManager(first) as TowerStructureManager
            : null;
}
