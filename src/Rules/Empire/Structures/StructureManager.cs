/*
 * Answers what level a building has, whether it can rise further and what that requires. Nearly
 * everything is computed on each read from the saved data, the level definitions and the castle's
 * level, so there is no cache to refresh. Derived managers change the rules by overriding the
 * upgrade button, the prerequisites and the bonuses. Requirements combines the goods to pay with
 * the prerequisites, and the construction code checks it before starting.
 */
using Game.Empire.Catalogue;
using Game.Players;
using Game.StaticData.Icons;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Infrastructure.Logging;

namespace Game.Empire.Structures;

/// The part that manages a building's levels and their requirements. The constructions are in StructureManager.Construction.
public partial class StructureManager(StructureManagerDependencies deps, EmpireStructureInstance instance) : IStructureManager
{
    /// <summary>
    /// Stands for the costs when there is no next level, so callers needn't handle null.
    /// </summary>
    static readonly EmpireStructureCosts free = new();

    public event Action? OnConstructionComplete;
    public event Action? OnStructureViewRefreshRequired;

    protected StructureManagerDependencies Deps => deps;
    /// <summary>
    /// Throws without a player, whereas Level and Construction fall back to 0 and null and can be
    /// read earlier.
    /// </summary>
    protected IPlayer Player => deps.localPlayerProvider.LocalPlayer
        ?? throw new InvalidOperationException("A kingdom belongs to a player, and there is none yet.");
    protected EmpireStructureSaveDataBase Data => deps.empireManager.GetStructureData(instance);
    protected long Now => deps.timeProvider.Now.toRoundedTimestamp();

    public EmpireStructureInstance Instance => instance;
    public string StructureId => instance.StructureId;
    public EmpireStructureType StructureType => instance.Type;

    public string LocalizedName => instance.NameLocKey.Translate();
    public string LocalizedDescription => instance.DescriptionLocKey.Translate();
    public string FullyQualifiedName => instance.GetLocalizedName();
    public string FullyQualifiedNameWithSprite
        => (instance.StructureClass is { } id ? GameConsts.InlineSprites.ClassSpriteName(id) : null) + FullyQualifiedName;

    public string? Icon => StructureType switch
    {
        EmpireStructureType.GoldMine => ConstructionIconsData.Gold,
        EmpireStructureType.WoodMill => ConstructionIconsData.Wood,
        EmpireStructureType.IronFoundry => ConstructionIconsData.Iron,
        _ => null,
    };

    public int Level => deps.localPlayerProvider.LocalPlayer?.data.EmpireData.GetStructureLevel(StructureType, StructureId) ?? 0;
    /// <summary>
    /// Stays at the last level: with 10 definitions, level 9 and level 10 both give 10.
    /// </summary>
    public int NextLevel => Math.Min(Level + 1, MaxLevel);
    public int MaxLevel => instance.LevelDefinitions.Count;
    /// <summary>
    /// The castle's level is the limit for other buildings. The castle itself overrides this.
    /// </summary>
    public virtual int MaxUpgradableLevel => CastleLevel;
    public bool IsAtMaxLevel => Level >= MaxLevel;
    /// <summary>
    /// The button's visibility is also a rule for the upgrade itself: a workshop hides it during a
    /// job and thereby blocks new constructions.
    /// </summary>
    public bool IsUpgradable => !IsUnderConstruction && !IsAtMaxLevel && ShouldShowUpgradeButton;
    public bool IsReadyToConstruct => Level == 0 && !IsUnderConstruction;
    /// <summary>
    /// A building that belongs to no zone counts as not locked.
    /// </summary>
    public bool IsInLockedZone => deps.configProvider.GetContainingZoneInstance(instance) is { } zone && deps.empireManager.IsZoneLocked(zone);
    /// <summary>
    /// Asks about the building's type, not this one building, so a second house isn't new once
    /// another has been built.
    /// </summary>
    public bool IsNew => !Player.data.EmpireData.IsStructureAtOrAboveLevel(StructureType, 1);
    public bool ShouldShowStructureSlot => StructureType == EmpireStructureType.Castle || Level > 0 || CastleLevel >= RequiredCastleLevel;
    public virtual bool ShouldShowUpgradeButton => !IsAtMaxLevel;
    public virtual bool SupportsLevelDetails => true;

    /// <summary>
    /// During a construction or at the maximum level no goods are listed, only what Prerequisites
    /// still returns.
    /// </summary>
    public IReadOnlyList<RequirementsViewData> Requirements => [.. IsUpgradable ? Player.GoodsFor(NextCosts) : [], .. Prerequisites()];
    /// <summary>
    /// True for an empty list too, for example at the maximum level, so IsUpgradable has to be
    /// checked as well.
    /// </summary>
    public bool IsMeetingRequirementsForNextLevel => Requirements.All(row => row.areRequirementsMet);
    /// <summary>
    /// Ignores unmet rows that don't concern a building, such as missing goods or the player's
    /// level.
    /// </summary>
    public bool IsMeetingStructurePrerequisitesForNextLevel => Prerequisites().All(row => row.areRequirementsMet || !row.IsStructurePrerequisite);
    public virtual IReadOnlyList<BonusViewData> BonusViewDatas => [];

    int CastleLevel => deps.empireManager.CastleManager.Level;
    /// <summary>
    /// Uses Level + 1 instead of NextLevel, which at the maximum level would return the costs of
    /// the level already reached.
    /// </summary>
    EmpireStructureCosts NextCosts => instance.Definition.AtLevel<BaseStructureLevelDefinition>(Level + 1)?.Costs ?? free;

    /// The castle level required for the next level, since no building can have a higher level than the castle.
    int RequiredCastleLevel => Level > 0 ? NextLevel : deps.configProvider.GetLevelRequiredToUnlockStructure(instance);

    /// Called when the kingdom's simulation starts, before constructions that are due are completed.
    protected internal virtual void Start() { }

    /// Called when the kingdom's simulation stops. Must remove everything that is scheduled and all event listeners.
    protected internal virtual void Stop() => Unschedule(ref constructionEndedEventId);

    /// Adjusts the building's times after the system clock was set back.
    protected internal virtual void AdjustToClock() => HandlePersistedConstructionData();

    /// <summary>
    /// A building at level 3 requires castle level 4, while an unbuilt one requires the configured
    /// unlock level. Overrides replace this row completely.
    /// </summary>
    protected virtual IEnumerable<RequirementsViewData> Prerequisites()
        => IsAtMaxLevel ? [] : [new(RequirementViewType.CastleLevel, RequiredCastleLevel, CastleLevel)];

    protected void RequestStructureViewRefresh() => SafeInvoker.Run(() => OnStructureViewRefreshRequired?.Invoke());
}
