namespace Game.Arena;

/// The arena tiers. The numbers don't show their order; see orderedTiers.
public enum TierType
{
    Bronze1 = 0,
    Bronze2 = 1,
    Bronze3 = 2,
    Silver1 = 3,
    Silver2 = 4,
    Silver3 = 5,
    Gold1 = 6,
    Gold2 = 7,
    Gold3 = 8,
    Bronze4 = 9,
    Silver4 = 10,
    Gold4 = 11,
    Gold5 = 12,
    Diamond = 13,
}
