using Game.Rewards;

namespace Game.Summons;

/// A batch is paid and given.
public readonly record struct SummonPerformedSignal(IReadOnlyList<PlayerReward> Rewards);

/// An event of a summon has begun or ended: its screens look again.
public readonly record struct BoostedSummonStateChangedSignal;

/// Summons or their events have come or gone.
public readonly record struct SummonListRefreshedSignal;

public readonly record struct SummonPrioritizationRefreshedSignal;

/// A prize for many summons is given: every bar moves on.
public readonly record struct SummonSegmentRewardCollectedSignal;
