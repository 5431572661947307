using Game.Characters;
using Game.Rewards;

namespace Game.Summons;

/// What one summon gave, and how things stood for it.
public sealed record PerformSummonResult
{
    /// Somebody whole, or shards.
    public required PlayerReward reward { get; init; }

    /// The second hero of an event that gives two.
    public PlayerReward? extraReward { get; init; }

    /// For each rarity with a promise, the summons without it before this one. None for shards of heroes.
    public IReadOnlyDictionary<ObjectRarity, int>? mercyTries { get; init; }

    public required int summonSerial { get; init; }

    /// The server had it on record.
    public bool isBackendPredefined { get; init; }

    /// How many times as likely the boosted hero was; 0 where there is none.
    public int boostedHeroMultiplier { get; init; }

    /// After this summon; none where nothing is won by summoning often.
    public int? milestoneRewardWins { get; init; }
}
