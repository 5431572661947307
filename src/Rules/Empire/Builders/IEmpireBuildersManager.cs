using Game.Rewards;

namespace Game.Empire.Builders;

/// Manages the builders. Each construction needs one until it ends. The player has one, and can get a second one temporarily or permanently.
public interface IEmpireBuildersManager
{
    const int MAIN_BUILDER_SLOT = 0, SECOND_BUILDER_SLOT = 1;

    int TotalBuilders { get; }
    int AvailableBuildersCount { get; }

    /// When the second builder leaves. Null if he is permanent or there is none.
    DateTime? SecondBuilderExpiry { get; }

    /// Hires a second builder for diamonds and saves. Returns the builder as a reward that can be shown. Null if the player has too few diamonds or a
    /// permanent second builder.
    PlayerReward? HireWithDiamonds();

    // Gives the player a permanent second builder. The caller must save the game.
    void RecruitPermanentBuilder();

    /// Hires a second builder, or extends his stay. The caller must save the game.
    void HireExtraBuilder(int durationMinutes);

    /// Assigns a free builder. Returns his slot, or -1 if none is free. The caller must save the game.
    int TryAssignBuilder(long constructionEndTimestamp);

    /// Changes the time at which a builder's work ends from `from` to `to`; 0 frees him immediately. Does nothing if his work doesn't end at `from`, since he
    /// has then been assigned to other work.
    void MoveBuilder(int builderSlot, long from, long to);

    long GetSecondsUntilAnyBuilderAvailable();
}

public readonly record struct EmpireBuildersState(int totalBuilders, DateTime? secondBuilderExpiry,
    IReadOnlyList<IStructureManager> currentlyBuildingStructures, int availableBuilders);
