using Game.Rewards;
using Game.Rewards.Personalized;
using Infrastructure.Content;

namespace Game.Offers.Online;

/// What the online world offers, kind by kind. Each kind has its turn, and then they begin again.
[Table("online/offers.json")]
public sealed class OnlineOfferConfig
{
    /// Where a kind has several prices, each from one of these levels of the player on.
    public IReadOnlyList<int> Levels { get; init; } = [1];

    /// What a free one is worth, in diamonds.
    public IReadOnlyList<int> FreeWorth { get; init; } = [];

    /// What one is worth that is had for watching a play.
    public int WatchedWorth { get; init; }

    /// Of each good, what it is from a level on.
    public IReadOnlyDictionary<string, IReadOnlyList<PlannedOfferItem>> Goods { get; init; } = new Dictionary<string, IReadOnlyList<PlannedOfferItem>>();

    public IReadOnlyList<PlannedOffer> Free { get; init; } = [];
    public IReadOnlyList<PlannedOffer> Daily { get; init; } = [];
    public IReadOnlyList<PlannedOffer> PackBuilders { get; init; } = [];
    public IReadOnlyList<PlannedCompositeOffer> Composites { get; init; } = [];

    /// The place among Levels that a player of this level has reached.
    public int StageOf(int level) => Math.Max(0, Levels.Count(from => from <= level) - 1);
}

/// The amount follows from the price. Whom or what it is may be chosen for the player.
public sealed record PlannedOfferItem
{
    public int FromLevel { get; init; }
    public required PlayerReward Reward { get; init; }
    public SelectionStrategy Choice { get; init; }
    public StrategySelectionFilterConfig? Filter { get; init; }

    /// Of one, in diamonds, where the game's table has no value.
    public int Worth { get; init; }
}

public sealed record PlannedOffer
{
    public required string Name { get; init; }
    public int FromLevel { get; init; }

    /// None where it is free.
    public IReadOnlyList<int> Tiers { get; init; } = [];
    public int Stock { get; init; } = 1;
    public IReadOnlyList<string> Goods { get; init; } = [];

    /// Of a pack that the player puts together, what can be chosen for each place.
    public IReadOnlyList<IReadOnlyList<string>> Slots { get; init; } = [];
    public string Background { get; init; } = "";
    public OfferBubbleIconType Icon { get; init; }
}

public sealed record PlannedCompositeOffer
{
    public required string Name { get; init; }
    public CompositeOfferType Type { get; init; }
    public IReadOnlyList<PlannedCompositePart> Parts { get; init; } = [];

    /// For everything together, where that is a part of its own.
    public IReadOnlyList<int> TiersForAll { get; init; } = [];
    public string Background { get; init; } = "";
    public OfferBubbleIconType Icon { get; init; }
}

public sealed record PlannedCompositePart(IReadOnlyList<string> Goods, IReadOnlyList<int>? Tiers = null, int Stock = 1);
