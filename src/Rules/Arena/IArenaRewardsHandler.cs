using Game.Rewards;

namespace Game.Arena;

/// Grants the arena's rewards.
public interface IArenaRewardsHandler
{
    /// The rewards for numbers of victories, in the tier in which the player began the cycle.
    IRuzOriVictoryMilestonesProvider VictoryMilestonesData { get; }

    /// The number of victories that count for milestones: those of the cycle, or of the day.
    int VictoriesTowardsMilestones { get; }

    /// Grants the reward for an arena victory that was already counted. Must be called in the same save transaction as the counting. fillsBarrel is false for
    /// a victory of an earlier day, which doesn't count for the rewards for numbers of victories.
    ArenaBattleRewards PayVictory(ArenaBattleRewards battleRewards, TierType tier, bool fillsBarrel);

    /// Grants the chest of a cycle and shows it.
    void HandleEndOfCycleRewards(UncollectedRuzOriRewards rewardInfo);
}

public interface IRuzOriVictoryMilestonesProvider
{
    /// All rewards for numbers of victories, fewest victories first.
    IReadOnlyList<MilestoneReward> AllMilestones { get; }
    int TotalWins { get; }

    /// The reward for exactly this number of victories. Null if there is none.
    MilestoneReward? TryGetMilestoneCheckpoint(int wins);

    /// The next reward after this number of victories. Null after the last one.
    MilestoneReward? GetMilestoneInProgress(int wins);
}
