using Game.Rewards;

namespace Game.Arena;

/// What so many victories in a cycle bring, the fewest first.
public sealed record RuzOriVictoryMilestonesConfiguration(IReadOnlyList<MilestoneReward> Milestones);
