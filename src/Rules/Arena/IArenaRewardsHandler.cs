using Game.Rewards;

namespace Game.Arena;

/// Gives what an arena pays.
public interface IArenaRewardsHandler
{
    /// The milestones of the tier in which the player began the cycle.
    IRuzOriVictoryMilestonesProvider VictoryMilestonesData { get; }

    /// The wins that count towards the milestones: those of the cycle, or of the day.
    int VictoriesTowardsMilestones { get; }

    /// Pays a win that counts, once, when the victory has been added. It belongs into the save that adds it.
    /// A win of another day fills no barrel, however late the server hears of it.
    ArenaBattlePayout PayVictory(ArenaBattlePayout payment, TierType tier, bool fillsBarrel);

    /// Gives the chest of a cycle, and shows it.
    void HandleEndOfCycleRewards(UncollectedRuzOriRewards rewardInfo);
}

public interface IRuzOriVictoryMilestonesProvider
{
    /// The fewest wins first.
    IReadOnlyList<MilestoneReward> AllMilestones { get; }
    int TotalWins { get; }

    /// The one that exactly so many wins reach.
    MilestoneReward? TryGetMilestoneCheckpoint(int wins);

    /// The next one.
    MilestoneReward? GetMilestoneInProgress(int wins);
}
