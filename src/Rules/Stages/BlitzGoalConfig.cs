using Game.Rewards;

namespace Game.Stages;

/// What a victory within so many turns brings, once. 0 turns: there is no such goal.
public sealed record BlitzGoalConfig(int MaxTurns, IReadOnlyList<PlayerReward> Rewards);
