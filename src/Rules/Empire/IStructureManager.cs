using Game.Empire.Catalogue;

namespace Game.Empire;

/// The state of one building in the kingdom, and the requirements for its next level.
public interface IStructureManager
{
    event Action? OnConstructionComplete;

    /// Raised when the building's view must be updated because of a change for which there is no other event.
    event Action? OnStructureViewRefreshRequired;

    EmpireStructureInstance Instance { get; }
    string StructureId => Instance.StructureId;
    EmpireStructureType StructureType => Instance.Type;

    string LocalizedName { get; }
    string LocalizedDescription { get; }

    /// The building's name, including its hero class if it has one.
    string FullyQualifiedName { get; }
    string FullyQualifiedNameWithSprite { get; }

    /// The icon of the resource that the building produces. Null if it produces none.
    string? Icon { get; }

    /// The building's current level. 0 if it isn't built yet.
    int Level { get; }
    int NextLevel { get; }
    int MaxLevel { get; }

    /// The highest level of this building that the castle and the other buildings currently allow.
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

    /// The remaining seconds of the running construction. If there is none, the duration of the next one.
    long SecondsUntilNextLevel { get; }
    int InstantBuildDiamondsCost { get; }

    /// The requirements for the next level: gold, iron and wood, then the levels of other buildings.
    IReadOnlyList<RequirementsViewData> Requirements { get; }
    bool IsMeetingRequirementsForNextLevel { get; }

    /// True if the castle and the other buildings have the levels that the next level of this building requires. Doesn't check resources or the player's
    /// level.
    bool IsMeetingStructurePrerequisitesForNextLevel { get; }

    /// The benefits of the building's next level.
    IReadOnlyList<BonusViewData> BonusViewDatas { get; }

    // Pays for the next construction and starts it. Checks the conditions and saves in one transaction, or changes nothing.
    ConstructionOutcome PayForAndStartNewConstruction();

    /// Pays the building's price, and diamonds for skipping the construction time. The construction is completed immediately and needs no builder.
    ConstructionOutcome PayForAndSkipNewConstruction();
    ConstructionOutcome SkipRunningConstruction();

    /// Cancels the construction and refunds its complete price. False if nothing is under construction.
    bool CancelOngoingConstruction();

    /// Shortens the construction. The caller must have taken the price before.
    void ApplySpeedup(long secondsToReduce);
}

public enum ConstructionOutcome { Done, NothingToDo, RequirementMissing, NoBuilderFree, DiamondsMissing }
