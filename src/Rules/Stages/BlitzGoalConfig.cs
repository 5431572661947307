using Game.Rewards;

namespace Game.Stages;

/// The additional reward for the first victory within a number of turns. There is no such goal if MaxTurns is 0.
public sealed record BlitzGoalConfig(int MaxTurns, IReadOnlyList<PlayerReward> Rewards);
