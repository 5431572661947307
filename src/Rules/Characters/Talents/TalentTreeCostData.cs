using Game.Rewards.Items;

namespace Game.Characters.Talents;

/// What a talent costs, and what it costs to choose again. Each kind of rune serves four tiers, at a rising price; rarer heroes ask for more.
public sealed class TalentTreeCostData
{
    const int TiersPerItemType = 4, DiamondsPerTier = 10;

    public TierTalentCosts GetCostData(ObjectRarity rarity, int tierIndex)
    {
        var type = Math.Min(tierIndex / TiersPerItemType, (int)TalentItemType.Expert);
        return new(DiamondsPerTier * (tierIndex + 1), (TalentItemType)type, ItemAmount: (2 + rarity.RarityIndex()) * (tierIndex - type * TiersPerItemType + 1));
    }
}

public sealed record TierTalentCosts(int DiamondReplaceCost, TalentItemType ItemType, int ItemAmount);
