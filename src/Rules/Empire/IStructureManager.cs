using Game.Empire.Catalogue;

namespace Game.Empire;

/// All rules of one building. Its state is its saved record.
public interface IStructureManager
{
    event Action? OnConstructionComplete;

    /// Something has changed of which no signal tells.
    event Action? OnStructureViewRefreshRequired;

    EmpireStructureInstance Instance { get; }
    string StructureId => Instance.StructureId;
    EmpireStructureType StructureType => Instance.Type;

    string LocalizedName { get; }
    string LocalizedDescription { get; }

    /// With its class, where it has one.
    string FullyQualifiedName { get; }
    string FullyQualifiedNameWithSprite { get; }

    /// The icon of what it produces.
    string? Icon { get; }

    /// 0 while it isn't built.
    int Level { get; }
    int NextLevel { get; }
    int MaxLevel { get; }

    /// The highest that it can reach as the kingdom stands.
    int MaxUpgradableLevel { get; }
    bool IsAtMaxLevel { get; }
    bool IsUpgradable { get; }
    bool IsReadyToConstruct { get; }
    bool IsUnderConstruction { get; }
    bool IsInLockedZone { get; }

    /// None of its kind has been built yet.
    bool IsNew { get; }
    bool ShouldShowStructureSlot { get; }
    bool ShouldShowUpgradeButton { get; }
    bool SupportsLevelDetails { get; }

    int? ConstructionAssignedBuilderSlot { get; }
    long ConfiguredSecondsToNextLevel { get; }

    /// What is left of the construction, else the whole time of the next level.
    long SecondsUntilNextLevel { get; }
    int InstantBuildDiamondsCost { get; }

    /// Gold, iron and wood for the next level, then the levels that it asks of others.
    IReadOnlyList<RequirementsViewData> Requirements { get; }
    bool IsMeetingRequirementsForNextLevel { get; }

    /// The castle and the other buildings are high enough; goods and the player's level may still be missing.
    bool IsMeetingStructurePrerequisitesForNextLevel { get; }

    /// What the next level brings.
    IReadOnlyList<BonusViewData> BonusViewDatas { get; }

    // Each of these checks, pays, gives and saves in one transaction, or changes nothing.
    ConstructionOutcome PayForAndStartNewConstruction();

    /// For the goods and diamonds, without a builder.
    ConstructionOutcome PayForAndSkipNewConstruction();
    ConstructionOutcome SkipRunningConstruction();

    /// Gives back all that it has cost. False where nothing is being built.
    bool CancelOngoingConstruction();

    /// For whoever has taken the price of it.
    void ApplySpeedup(long secondsToReduce);
}

public enum ConstructionOutcome { Done, NothingToDo, RequirementMissing, NoBuilderFree, DiamondsMissing }
