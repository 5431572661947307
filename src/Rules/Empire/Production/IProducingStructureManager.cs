using Game.Empire.Catalogue;
using Game.Empire.Structures;
using Game.Rewards;

namespace Game.Empire.Production;

public enum ProductionState { Optimal, SubOptimal, NotProducing }

/// A gold mine, wood mill or iron foundry. It has no store: each cycle is paid when it ends.
public interface IProducingStructureManager : IAssignableStructureManager
{
    /// With what has just been paid.
    event Action<PlayerReward>? OnShowRewardNeeded;

    int ProductionTimeInSeconds { get; }
    int SecondsUntilNextPayout { get; }

    /// Of the level that the building has.
    ProducingStructureLevelDefinition? LevelMatchingDefinition { get; }

    /// Of the highest level for which the workers have enough stars: so much is produced.
    ProducingStructureLevelDefinition? ActiveLevelDefinition { get; }
    (int Stars, int AscensionStars) ActiveWorkersSummary { get; }
    ProductionState ProductionState { get; }

    /// Somebody who may work here has nothing to do.
    bool HasAdditionalAssignableHeroes { get; }

    /// -1 where no level has so many places.
    int GetLevelWhereWorkerNumIsUnlocked(int workersCount);
}
