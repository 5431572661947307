using Game.Rewards;

namespace Game.Arena;

/// Gives the rewards for single arena victories, for certain numbers of them, and for completed arena cycles.
public interface IArenaRewardsHandler
{
    /// The rewards for reaching certain numbers of arena victories. They depend on the tier in which the player began the arena's current cycle.
    IRuzOriVictoryMilestonesProvider VictoryMilestonesData { get; }

    /// The number of victories that count for the victory rewards: those of the current day in the raids arena, those of the current weekly cycle in the
    /// other arena.
    int VictoriesTowardsMilestones { get; }

    /// Grants the reward for an arena victory that was already counted. Must be called in the same save transaction as the counting. fillsBarrel is false for
    /// a victory of an earlier day, which doesn't count for the rewards for numbers of victories.
    GrantedArenaRewards PayVictory(GrantedArenaRewards battleRewards, TierType tier, bool fillsBarrel);

    /// Grants the player's chest for a completed arena cycle and shows its contents.
    void HandleEndOfCycleRewards(UncollectedRuzOriRewards rewardInfo);
}

public interface IRuzOriVictoryMilestonesProvider
{
    /// All rewards that the arena gives for certain numbers of victories, the fewest victories first.
    IReadOnlyList<MilestoneReward> AllMilestones { get; }
    int TotalWins { get; }

    /// The reward for exactly this number of arena victories. Null if there is none.
    MilestoneReward? TryGetMilestoneCheckpoint(int wins);

    /// The next reward for a number of arena victories, for a player who has won this many battles. Null after the last reward.
    MilestoneReward? GetMilestoneInProgress(int wins);
}
