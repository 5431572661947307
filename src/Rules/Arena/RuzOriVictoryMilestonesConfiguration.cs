using Game.Rewards;

namespace Game.Arena;

/// The rewards for certain numbers of victories in the arena, fewest first.
public record RuzOriVictoryMilestonesConfiguration(IReadOnlyList<MilestoneReward> Milestones) : IRuzOriVictoryMilestonesProvider
{
    public IReadOnlyList<MilestoneReward> AllMilestones => Milestones;
    public int TotalWins => Milestones.Count == 0 ? 0 : Milestones[^1].Wins;
    public MilestoneReward? TryGetMilestoneCheckpoint(int wins) => Milestones.FirstOrDefault(milestone => milestone.Wins == wins);
    public MilestoneReward? GetMilestoneInProgress(int wins) => Milestones.FirstOrDefault(milestone => milestone.Wins > wins);
}
