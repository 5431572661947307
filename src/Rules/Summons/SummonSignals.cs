using Game.Rewards;

namespace Game.Summons;

/// Fired after a series of summons, when its rewards are given.
public readonly record struct SummonPerformedSignal(IReadOnlyList<PlayerReward> Rewards);

/// Fired when an event of a summon has begun or ended, so that screens must be updated.
public readonly record struct BoostedSummonStateChangedSignal;

/// Fired when summons or their events have been added or removed.
public readonly record struct SummonListRefreshedSignal;

public readonly record struct SummonPrioritizationRefreshedSignal;

/// Fired when the player has collected a reward for his number of summons, so that all progress bars for summons must be updated.
public readonly record struct SummonSegmentRewardCollectedSignal;
