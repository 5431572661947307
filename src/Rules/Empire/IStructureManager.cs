using Game.Empire.Catalogue;

namespace Game.Empire;

/// All rules of one building. Its state is its saved record.
public interface IStructureManager
{
    event Action? OnConstructionComplete;

    /// Comes for changes that have no signal of their own.
    event Action? OnStructureViewRefreshRequired;

    EmpireStructureInstance Instance { get; }
    string StructureId => Instance.StructureId;
    EmpireStructureType StructureType => Instance.Type;

    string LocalizedName { get; }
    string LocalizedDescription { get; }

    /// The name with the building's class, if it has one.
    string FullyQualifiedName { get; }
    string FullyQualifiedNameWithSprite { get; }

    /// The icon of what it produces.
    string? Icon { get; }

    /// 0 while it isn't built.
    int Level { get; }
    int NextLevel { get; }
    int MaxLevel { get; }

    /// The highest level that the castle and other buildings allow now.
    int MaxUpgradableLevel { get; }
    bool IsAtMaxLevel { get; }
    bool IsUpgradable { get; }
    bool IsReadyToConstruct { get; }
    bool IsUnderConstruction { get; }
    bool IsInLockedZone { get; }

    /// True if no building of this type has been built yet.
    bool IsNew { get; }
    bool ShouldShowStructureSlot { get; }
    bool ShouldShowUpgradeButton { get; }
    bool SupportsLevelDetails { get; }

    int? ConstructionAssignedBuilderSlot { get; }
    long ConfiguredSecondsToNextLevel { get; }

    /// The rest of the running construction, or else the whole time of the next one.
    long SecondsUntilNextLevel { get; }
    int InstantBuildDiamondsCost { get; }

    /// Gold, iron and wood for the next level, then the levels that other buildings must have.
    IReadOnlyList<RequirementsViewData> Requirements { get; }
    bool IsMeetingRequirementsForNextLevel { get; }

    /// True if the castle and the other buildings are high enough. Goods and the player's level don't count here.
    bool IsMeetingStructurePrerequisitesForNextLevel { get; }

    /// What the next level brings.
    IReadOnlyList<BonusViewData> BonusViewDatas { get; }

    // Each of these checks, pays, gives and saves in one transaction, or changes nothing.
    ConstructionOutcome PayForAndStartNewConstruction();

    /// Takes the goods and some diamonds, and builds at once. No builder is needed.
    ConstructionOutcome PayForAndSkipNewConstruction();
    ConstructionOutcome SkipRunningConstruction();

    /// Gives back the whole price. False if nothing is being built.
    bool CancelOngoingConstruction();

    /// Shortens the construction. The caller has already taken the price.
    void ApplySpeedup(long secondsToReduce);
}

public enum ConstructionOutcome { Done, NothingToDo, RequirementMissing, NoBuilderFree, DiamondsMissing }
