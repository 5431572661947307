namespace Game.Stages.Earnings;

/// The sum of all active reward boosts, in percent.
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
