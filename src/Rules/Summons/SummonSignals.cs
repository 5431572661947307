using Game.Rewards;

namespace Game.Summons;

/// Fired after a series of summons, when its rewards are given.
public readonly record struct SummonPerformedSignal(IReadOnlyList<PlayerReward> Rewards);

/// Fired when a temporary event of a summon, for example with higher chances for a certain hero, has begun or ended, so that screens must be updated.
public readonly record struct BoostedSummonStateChangedSignal;

/// Fired when the summons that the player can choose, or the events that change their rewards, may have changed. A summon gives random heroes or dragons for
/// a currency.
public readonly record struct SummonListRefreshedSignal;

public readonly record struct SummonPrioritizationRefreshedSignal;

/// Fired when the player has collected a reward for his number of summons, so that all progress bars for summons must be updated.
public readonly record struct SummonSegmentRewardCollectedSignal;
