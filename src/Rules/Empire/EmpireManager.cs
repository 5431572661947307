/*
 * Keeps one manager for each building and answers questions that concern several of them. Lookups
 * end in Manager, which creates a building's manager on the first request and caches it, so
 * queries don't depend on Start. Start sets up the castle, starts all configured buildings and
 * then resumes saved constructions; AdjustToClock and Stop pass the call on to the managers in the
 * cache. Levels and constructions live in the player's save data, which GetStructureData provides.
 */
using Game.Empire.Builders;
using Game.Empire.Catalogue;
using Game.Empire.Production;
using Game.Empire.Structures;
using Game.Players;
using Infrastructure.Logging;
using Infrastructure.Signals;

namespace Game.Empire;

/// Provides the player's buildings. Constructions and production are only updated while KingdomSimulation runs.
public sealed class EmpireManager(
    ILocalPlayerProvider players, IEmpireConfigProvider config, EmpireStructureManagerFactory factory,
    IEmpireBuildersManager builders, IProjectContextSignalBus signals)
    : IEmpireManager
{
    /// <summary>
    /// Entries are never removed, so a building keeps its manager and the manager's event
    /// subscribers as long as this object lives.
    /// </summary>
    readonly Dictionary<EmpireStructureInstance, StructureManager> managers = [];

    /// <summary>
    /// The first access creates the missing managers of all buildings; later ones return the same
    /// list.
    /// </summary>
    public IReadOnlyList<IStructureManager> Structures => field ??= [.. config.AllStructureInstances.Select(Manager)];

    /// <summary>
    /// The casts here and below rely on the factory creating the matching class for the building's
    /// type, otherwise they throw.
    /// </summary>
    public CastleStructureManager CastleManager => (CastleStructureManager)Manager(config.CastleInstance);
    public WorkshopStructureManager RecruitmentCenterManager => (WorkshopStructureManager)Manager(config.RecruitmentCenterInstance);
    public ForgeStructureManager ForgeManager => (ForgeStructureManager)Manager(config.ForgeInstance);
    public WorkshopStructureManager DragonPitManager => (WorkshopStructureManager)Manager(config.DragonPitInstance);

    public int EmpireArmyCap => Structures.OfType<ArmyCapStructureManager>().Sum(home => home.ArmyCap);
    public bool IsEmpireArmyCapMaxedOut => Structures.OfType<ArmyCapStructureManager>().All(home => home.IsAtMaxLevel);
    public bool IsEverythingBuilt => Structures.All(structure => structure.IsAtMaxLevel);

    public IStructureManager? GetOrCreateStructureManager(string structureId)
        => config.GetStructureInstance(structureId) is { } instance ? Manager(instance) : null;
    public IStructureManager GetOrCreateStructureManager(EmpireStructureInstance structureInstance) => Manager(structureInstance);

    /// <summary>
    /// Needs a local player. A missing record is created at level 0 and added to the player's data,
    /// so even reading can change the save.
    /// </summary>
    public EmpireStructureSaveDataBase GetStructureData(EmpireStructureInstance structureInstance) =>
        players.LocalPlayer!.data.EmpireData.GetOrCreate(structureInstance.Type, structureInstance.StructureId);

    public bool IsZoneLocked(EmpireZoneInstance zoneInstance) => CastleManager.Level < config.GetLevelRequiredToUnlockZone(zoneInstance);

    public EmpireBuildersState GetBuildersState() =>
        new(builders.TotalBuilders, builders.SecondBuilderExpiry,
            [.. Structures.Where(structure => structure.IsUnderConstruction)], builders.AvailableBuildersCount);

    /// <summary>
    /// Among equal levels the first one in the configuration's order wins. MinBy returns null if no
    /// building is left.
    /// </summary>
    public IStructureManager? GetManagerForLowestLevelStructureOfType(EmpireStructureType structureType) => OfType(structureType)
        .Where(structure => !structure.IsAtMaxLevel && !structure.IsInLockedZone && structure.IsMeetingStructurePrerequisitesForNextLevel)
        .MinBy(structure => structure.Level);

    /// <summary>
    /// Level 0 is skipped because a building that isn't built can't produce.
    /// </summary>
    public IProducingStructureManager? GetFirstReducedProductionStructureOfType(EmpireStructureType structureType) =>
        OfType(structureType).OfType<IProducingStructureManager>().FirstOrDefault(mine => mine.Level > 0 && mine.ProductionState != ProductionState.Optimal);

    public void FocusOnUpgradableArmyCapStructure()
    {
        var houses = OfType(EmpireStructureType.House).ToList();
        var allowed = houses.Where(building => building.IsMeetingStructurePrerequisitesForNextLevel).OrderBy(building => building.Level).ToList();
        // Goes from the best case to the weakest: ready to construct, requirements met, built but
        // not at its highest level, and finally the first house, even if its prerequisites are
        // missing. The list is sorted by level, so each Find returns the lowest house that fits.
        // The target is null only if there are no houses.
        var target = allowed.Find(building => building.IsReadyToConstruct)
            ?? allowed.Find(building => building.IsUpgradable && building.IsMeetingRequirementsForNextLevel)
            ?? allowed.Find(building => building.Level > 0 && !building.IsAtMaxLevel)
            ?? houses.FirstOrDefault();
        if (target != null)
            signals.TryFire(new FocusOnStructureInstanceSignal(target.Instance, shouldFocusMap: false, guidanceType: StructureGuidanceType.Upgrade));
        else VududuzLogger.LogReportedErrorOnce("Unexpected, no house structures for ArmyCap focus", "armyCapStructureFocus");
    }

    /// <summary>
    /// The order matters. The castle comes first because other buildings depend on its level, and
    /// saved constructions are handled once all buildings have started. The first loop has also
    /// cached all configured managers, so looking one up during the second doesn't add to the
    /// dictionary while it is enumerated, which would throw.
    /// </summary>
    internal void Start()
    {
        CastleManager.InitCastleIfNeeded();
        foreach (var instance in config.AllStructureInstances) Manager(instance).Start();
        foreach (var structure in managers.Values) structure.HandlePersistedConstructionData();
    }

    internal void AdjustToClock()
    {
        foreach (var structure in managers.Values) structure.AdjustToClock();
    }

    internal void Stop()
    {
        foreach (var structure in managers.Values) structure.Stop();
    }

    IEnumerable<IStructureManager> OfType(EmpireStructureType type) => config.GetStructureInstances(type).Select(Manager);

    /// <summary>
    /// The entry is stored after Create returns. Creating a manager must therefore not look up the
    /// same building here, or it would recurse endlessly.
    /// </summary>
    StructureManager Manager(EmpireStructureInstance instance) =>
        managers.TryGetValue(instance, out var manager) ? manager : managers[instance] = factory.Create(instance);
}
