using Game.Rewards;

namespace Game.Arena;

/// Gives what an arena pays.
public interface IArenaRewardsHandler
{
    /// Of the tier in which the player began the cycle.
    IRuzOriVictoryMilestonesProvider VictoryMilestonesData { get; }

    /// Wins that count towards them: of the cycle, or of the day.
    int VictoriesTowardsMilestones { get; }

    /// Once for each win that counts, when its victory has been added. It belongs into the save that adds it.
    /// A win of another day fills no barrel, however late the server hears of it.
    ArenaPayment PayVictory(ArenaPayment payment, TierType tier, bool fillsBarrel);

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
