using Game.Rewards.Items;

namespace Game.Characters.Talents;

/// What a talent costs, and what it costs to choose again. Higher tiers ask for better runes, rarer heroes for more of them.
public sealed class TalentTreeCostData
{
    public TierTalentCosts GetCostData(ObjectRarity rarity, int tierIndex) => new(
        DiamondReplaceCost: 50 * (1 + tierIndex),
        ItemType: (TalentItemType)Math.Min(tierIndex, (int)TalentItemType.Expert),
        ItemAmount: 3 + 2 * rarity.RarityIndex());
}

public sealed record TierTalentCosts(int DiamondReplaceCost, TalentItemType ItemType, int ItemAmount);
