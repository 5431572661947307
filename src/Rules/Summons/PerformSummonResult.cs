using Game.Characters;
using Game.Rewards;

namespace Game.Summons;

/// The result of a single summon, with the state before it for analytics.
public sealed record PerformSummonResult
{
    /// The character or the shards that the summon gives.
    public required PlayerReward reward { get; init; }

    /// The second hero, from events in which a summon gives two. Otherwise null.
    public PlayerReward? extraReward { get; init; }

    /// For each guaranteed rarity, the number of preceding summons without it. Null for summons of hero shards.
    public IReadOnlyDictionary<ObjectRarity, int>? mercyTries { get; init; }

    public required int summonSerial { get; init; }

    /// True if the server had already recorded this result of the summon before it was requested.
    public bool isBackendPredefined { get; init; }

    /// The factor by which the boosted hero was more likely in this summon. 0 if no hero was boosted.
    public int boostedHeroMultiplier { get; init; }

    /// The number of summons that count towards the next milestone, including this one. Null for summons without milestones.
    public int? milestoneRewardWins { get; init; }
}
