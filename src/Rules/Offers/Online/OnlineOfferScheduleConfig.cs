using Game.Rewards;
using Game.Rewards.Personalized;
using Infrastructure.Content;

namespace Game.Offers.Online;

/// The schedule of the server's offers. The kinds of offers are used in turn.
[Table("online/offers.json")]
public sealed class OnlineOfferScheduleConfig
{
    /// The player levels from which on the prices of offers change.
    public IReadOnlyList<int> Levels { get; init; } = [1];

    /// The value of a free offer in diamonds. One entry for each range of player levels that begins with an entry of Levels.
    public IReadOnlyList<int> FreeWorth { get; init; } = [];

    /// The value in diamonds of an offer that is paid for by watching an advertisement.
    public int WatchedWorth { get; init; }

    /// The rewards that offers can contain, by name. Each can have several variants, depending on the player's level.
    public IReadOnlyDictionary<string, IReadOnlyList<OnlineOfferRewardConfig>> Goods { get; init; } =
        new Dictionary<string, IReadOnlyList<OnlineOfferRewardConfig>>();

    public IReadOnlyList<OnlineOfferConfig> Free { get; init; } = [];
    public IReadOnlyList<OnlineOfferConfig> Daily { get; init; } = [];
    public IReadOnlyList<OnlineOfferConfig> PackBuilders { get; init; } = [];
    public IReadOnlyList<OnlineCompositeOfferTemplate> Composites { get; init; } = [];

    /// The index of the entry in Levels, the player levels at which the prices of offers change, that applies to a player of this level.
    public int StageOf(int level) => Math.Max(0, Levels.Count(from => from <= level) - 1);
}

/// A reward of an offer. Its amount depends on the price, and the exact item may be selected for each player.
public sealed record OnlineOfferRewardConfig
{
    public int FromLevel { get; init; }
    public required PlayerReward Reward { get; init; }
    public SelectionStrategy Choice { get; init; }
    public StrategySelectionFilterConfig? Filter { get; init; }

    /// The value in diamonds of one piece of this reward, if the game's conversion table doesn't contain it.
    public int Worth { get; init; }
}

public sealed record OnlineOfferConfig
{
    public required string Name { get; init; }
    public int FromLevel { get; init; }

    /// The offer's price tier for each entry in Levels, the player levels at which prices change. Empty if the offer is free.
    public IReadOnlyList<int> Tiers { get; init; } = [];
    public int Stock { get; init; } = 1;
    public IReadOnlyList<string> Goods { get; init; } = [];

    /// The possible rewards for each slot of a pack whose contents the player selects, by their names in the offer schedule's table `Goods`.
    public IReadOnlyList<IReadOnlyList<string>> Slots { get; init; } = [];
    public string Background { get; init; } = "";
    public OfferBubbleIconType Icon { get; init; }
}

public sealed record OnlineCompositeOfferTemplate
{
    public required string Name { get; init; }
    public CompositeOfferType Type { get; init; }
    public IReadOnlyList<OnlineCompositeOfferPartConfig> Parts { get; init; } = [];

    /// The price tiers for buying all parts of the composite offer together. Empty if that isn't possible.
    public IReadOnlyList<int> TiersForAll { get; init; } = [];
    public string Background { get; init; } = "";
    public OfferBubbleIconType Icon { get; init; }
}

public sealed record OnlineCompositeOfferPartConfig(IReadOnlyList<string> Goods, IReadOnlyList<int>? Tiers = null, int Stock = 1);
