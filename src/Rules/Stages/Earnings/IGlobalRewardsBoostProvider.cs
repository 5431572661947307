namespace Game.Stages.Earnings;

/// Makes all battles bring more, by so many per cent. Whoever is bound as one counts.
public interface IGlobalRewardsBoostProvider
{
    int ExtraXpMultiplierPercent { get; }
    int ExtraGoldMultiplierPercent { get; }
    int ExtraDragonFoodMultiplierPercent { get; }
}
