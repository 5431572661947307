namespace Game.Stages.Earnings;

/// The additional experience, gold and dragon food that the player currently gets for battles, in percent. Each value is the sum of all active boosts.
public interface IGlobalRewardsBoostAggregator
{
    int ExtraXpMultiplierPercent { get; }
    int ExtraGoldMultiplierPercent { get; }
    int ExtraDragonFoodMultiplierPercent { get; }
}

public sealed class GlobalRewardsBoostAggregator(IReadOnlyList<IGlobalRewardsBoostProvider> providers) : IGlobalRewardsBoostAggregator
{
    public int ExtraXpMultiplierPercent => providers.Sum(provider => provider.ExtraXpMultiplierPercent);
    public int ExtraGoldMultiplierPercent => providers.Sum(provider => provider.ExtraGoldMultiplierPercent);
    public int ExtraDragonFoodMultiplierPercent => providers.Sum(provider => provider.ExtraDragonFoodMultiplierPercent);
}
