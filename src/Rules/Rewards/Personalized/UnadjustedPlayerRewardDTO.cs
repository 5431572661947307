using Game.Characters;
using Game.Rewards.Items;

namespace Game.Rewards.Personalized;

/// A reward as the server sends it: it may leave open which hero or potion it is.
public sealed record UnadjustedPlayerRewardDTO(RewardType rewardType, int amount, int itemId = 0, int var1 = 0, SelectionStrategyConfig? selectionStrategy = null)
{
    /// The strategy by which a hero or a potion will be chosen doesn't count.
    public bool Equals(UnadjustedPlayerRewardDTO? other) => other is not null && (rewardType, amount, itemId, var1) == (other.rewardType, other.amount, other.itemId, other.var1);

    public override int GetHashCode() => HashCode.Combine(rewardType, amount, itemId, var1);
}

/// Rewards of one group follow each other: the potion suits the hero.
public sealed record SelectionStrategyConfig(SelectionStrategy strategy, IReadOnlyList<StrategySelectionFilterConfig>? filters = null, string? groupId = null);

public sealed record StrategySelectionFilterConfig(SelectionStrategyFilter type, StrategySelectionFilterConfigValue? value);

/// Only the list that its filter asks for need be there.
public sealed record StrategySelectionFilterConfigValue
{
    public IReadOnlyList<int>? ids { get; init; }
    public IReadOnlyList<ObjectRarity>? rarities { get; init; }
    public IReadOnlyList<CharacterFaction>? heroFactions { get; init; }
    public IReadOnlyList<CharacterClasses>? heroClasses { get; init; }
    public IReadOnlyList<PotionClass>? potionClasses { get; init; }
    public IReadOnlyList<int>? artifactStars { get; init; }
}
