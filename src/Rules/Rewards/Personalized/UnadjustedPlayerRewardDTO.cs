using Game.Characters;
using Game.Rewards.Items;

namespace Game.Rewards.Personalized;

/// A reward as received from the server. Its hero or potion may still have to be chosen.
public sealed record UnadjustedPlayerRewardDTO(RewardType rewardType, int amount,
    int itemId = 0, int var1 = 0, SelectionStrategyConfig? selectionStrategy = null)
{
    /// Compares two rewards, ignoring the rules by which a personalized reward is chosen for the player.
    public bool Equals(UnadjustedPlayerRewardDTO? other)
        => other is not null && (rewardType, amount, itemId, var1) == (other.rewardType, other.amount, other.itemId, other.var1);

    public override int GetHashCode() => HashCode.Combine(rewardType, amount, itemId, var1);
}

/// How a personalized reward is chosen. Choices with the same groupId depend on each other. For example, the potion matches the class of the chosen hero.
public sealed record SelectionStrategyConfig(SelectionStrategy strategy, IReadOnlyList<StrategySelectionFilterConfig>? filters = null, string? groupId = null);

public sealed record StrategySelectionFilterConfig(SelectionStrategyFilter type, StrategySelectionFilterConfigValue? value);

/// The values that a filter for personalized rewards allows. Only the list that belongs to the filter's type is set.
public sealed record StrategySelectionFilterConfigValue
{
    public IReadOnlyList<int>? ids { get; init; }
    public IReadOnlyList<ObjectRarity>? rarities { get; init; }
    public IReadOnlyList<CharacterFaction>? heroFactions { get; init; }
    public IReadOnlyList<CharacterClasses>? heroClasses { get; init; }
    public IReadOnlyList<PotionClass>? potionClasses { get; init; }
    public IReadOnlyList<int>? artifactStars { get; init; }
}
