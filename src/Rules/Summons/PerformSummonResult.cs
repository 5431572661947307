using Game.Characters;
using Game.Rewards;

namespace Game.Summons;

/// The result of a single summon, with details for analytics such as the number of earlier summons.
public sealed record PerformSummonResult
{
    /// The character or the shards that the summon gives.
    public required PlayerReward reward { get; init; }

    /// The second hero, from events in which a summon gives two. Otherwise null.
    public PlayerReward? extraReward { get; init; }

    /// For each guaranteed rarity, the number of preceding summons without it. Null for summons of hero shards.
    public IReadOnlyDictionary<ObjectRarity, int>? mercyTries { get; init; }

    public required int summonSerial { get; init; }

    /// True if this result wasn't random but came from the server's records, since the player had already performed the same summon, for example before an
    /// older save was restored.
    public bool isBackendPredefined { get; init; }

    /// The factor by which the boosted hero was more likely in this summon. 0 if no hero was boosted.
    public int boostedHeroMultiplier { get; init; }

    /// The number of summons that count towards the next milestone, including this one. Null for summons without milestones.
    public int? milestoneRewardWins { get; init; }
}
