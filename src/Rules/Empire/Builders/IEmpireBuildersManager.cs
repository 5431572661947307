using Game.Rewards;

namespace Game.Empire.Builders;

/// Each construction holds a builder until it ends. There is one, and a second for hire or for good.
public interface IEmpireBuildersManager
{
    const int MAIN_BUILDER_SLOT = 0, SECOND_BUILDER_SLOT = 1;

    int TotalBuilders { get; }
    int AvailableBuildersCount { get; }

    /// Null for a second builder who stays for ever, and if there is none.
    DateTime? SecondBuilderExpiry { get; }

    /// Takes the diamonds, hires the builder and saves. Null if there aren't enough diamonds.
    PlayerReward? HireWithDiamonds();

    // The callers of these have to save.
    void RecruitPermanentBuilder();

    /// If a builder is already hired, he stays longer.
    void HireExtraBuilder(int durationMinutes);

    /// The builder's slot, or -1 where none is free.
    int TryAssignBuilder(long constructionEndTimestamp);

    /// Changes the end of a builder's work, or frees him with 0. If he has other work by now, nothing changes.
    void MoveBuilder(int builderSlot, long from, long to);

    long GetSecondsUntilAnyBuilderAvailable();
}

public readonly record struct EmpireBuildersState(int totalBuilders, DateTime? secondBuilderExpiry, IReadOnlyList<IStructureManager> currentlyBuildingStructures, int availableBuilders);
