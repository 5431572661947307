using Game.Empire.Catalogue;
using Game.Empire.Structures;
using Game.Rewards;

namespace Game.Empire.Production;

public enum ProductionState { Optimal, SubOptimal, NotProducing }

/// A gold mine, wood mill or iron foundry. It has no store: each cycle is paid when it ends.
public interface IProducingStructureManager : IAssignableStructureManager
{
    /// Comes with the goods that have just been paid.
    event Action<PlayerReward>? OnShowRewardNeeded;

    int ProductionTimeInSeconds { get; }
    int SecondsUntilNextPayout { get; }

    /// The definition of the building's own level.
    ProducingStructureLevelDefinition? LevelMatchingDefinition { get; }

    /// The definition of the highest level for which the workers have enough stars. It decides how much is produced.
    ProducingStructureLevelDefinition? ActiveLevelDefinition { get; }
    (int Stars, int AscensionStars) ActiveWorkersSummary { get; }
    ProductionState ProductionState { get; }

    /// True if a free hero could work here.
    bool HasAdditionalAssignableHeroes { get; }

    /// -1 where no level has so many places.
    int GetLevelWhereWorkerNumIsUnlocked(int workersCount);
}
