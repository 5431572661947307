using Game.Empire.Catalogue;
using Game.Empire.Structures;
using Game.Rewards;

namespace Game.Empire.Production;

public enum ProductionState { Optimal, SubOptimal, NotProducing }

/// A gold mine, wood mill or iron foundry. It stores nothing: the player gets what it has produced at the end of each production cycle.
public interface IProducingStructureManager : IAssignableStructureManager
{
    /// Raised with the resources that the building has just produced.
    event Action<PlayerReward>? OnShowRewardNeeded;

    int ProductionTimeInSeconds { get; }
    int SecondsUntilNextPayout { get; }

    /// The production values of the building's own level, for which the workers may be too weak. Null if it isn't built yet.
    ProducingStructureLevelDefinition? LevelMatchingDefinition { get; }

    /// The production at the highest building level for which the workers have enough stars. This is what the building really produces.
    ProducingStructureLevelDefinition? ActiveLevelDefinition { get; }
    (int Stars, int AscensionStars) ActiveWorkersSummary { get; }
    ProductionState ProductionState { get; }

    /// True if the player has a free hero who could work in this building.
    bool HasAdditionalAssignableHeroes { get; }

    /// The level from which on this number of heroes can work in the building. -1 if there is no such level.
    int GetLevelWhereWorkerNumIsUnlocked(int workersCount);
}
