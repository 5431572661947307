using Game.Empire.Catalogue;
using Game.Empire.Structures;
using Game.Rewards;

namespace Game.Empire.Production;

public enum ProductionState { Optimal, SubOptimal, NotProducing }

/// A gold mine, wood mill or iron foundry. It stores nothing: the production is credited at the end of each cycle.
public interface IProducingStructureManager : IAssignableStructureManager
{
    /// Raised with the resources that have just been credited.
    event Action<PlayerReward>? OnShowRewardNeeded;

    int ProductionTimeInSeconds { get; }
    int SecondsUntilNextPayout { get; }

    /// The production at the building's own level. The workers may be too weak for it.
    ProducingStructureLevelDefinition? LevelMatchingDefinition { get; }

    /// The highest level for which the workers have enough stars. It determines the production.
    ProducingStructureLevelDefinition? ActiveLevelDefinition { get; }
    (int Stars, int AscensionStars) ActiveWorkersSummary { get; }
    ProductionState ProductionState { get; }

    /// True if the player has a free hero who could work here.
    bool HasAdditionalAssignableHeroes { get; }

    /// The level that unlocks this number of workers. -1 if there is none.
    int GetLevelWhereWorkerNumIsUnlocked(int workersCount);
}
