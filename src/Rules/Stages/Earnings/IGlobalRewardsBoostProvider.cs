namespace Game.Stages.Earnings;

/// A source of bonuses for the rewards of all battles, in percent. All registered implementations are added up.
public interface IGlobalRewardsBoostProvider
{
    int ExtraXpMultiplierPercent { get; }
    int ExtraGoldMultiplierPercent { get; }
    int ExtraDragonFoodMultiplierPercent { get; }
}
