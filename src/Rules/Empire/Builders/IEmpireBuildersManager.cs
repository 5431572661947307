using Game.Rewards;

namespace Game.Empire.Builders;

/// Each construction holds a builder until it ends. There is one, and a second for hire or for good.
public interface IEmpireBuildersManager
{
    const int MAIN_BUILDER_SLOT = 0, SECOND_BUILDER_SLOT = 1;

    int TotalBuilders { get; }
    int AvailableBuildersCount { get; }

    /// None for a builder who stays, and while there is no second one.
    DateTime? SecondBuilderExpiry { get; }

    /// Takes the diamonds, hires and saves. Returns what was bought; nothing where the diamonds don't suffice.
    PlayerReward? HireWithDiamonds();

    // These leave the saving to their callers.
    void RecruitPermanentBuilder();

    /// A hire that runs becomes longer.
    void HireExtraBuilder(int durationMinutes);

    /// The builder's slot, or -1 where none is free.
    int TryAssignBuilder(long constructionEndTimestamp);

    /// To another end, or free with 0. A builder who has gone on to other work stays there.
    void MoveBuilder(int builderSlot, long from, long to);

    long GetSecondsUntilAnyBuilderAvailable();
}

public readonly record struct EmpireBuildersState(int totalBuilders, DateTime? secondBuilderExpiry, IReadOnlyList<IStructureManager> currentlyBuildingStructures, int availableBuilders);
