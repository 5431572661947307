using Game.Rewards.Items;

namespace Game.Characters.Talents;

/// What a talent costs, and what it costs to choose again. Each kind of rune serves four tiers, at a rising price; rarer heroes ask for more.
/// The first four are half as dear, so that everybody soon sees what talents do.
public sealed class TalentTreeCostData
{
    const int TiersPerItemType = 4, DiamondsPerTier = 10;

    public TierTalentCosts GetCostData(ObjectRarity rarity, int tierIndex)
    {
        var type = Math.Min(tierIndex / TiersPerItemType, (int)TalentItemType.Expert);
        var runes = (2 + rarity.RarityIndex()) * (tierIndex - type * TiersPerItemType + 1);
        return new(DiamondsPerTier * (tierIndex + 1), (TalentItemType)type, ItemAmount: type == 0 ? (runes + 1) / 2 : runes);
    }
}

public sealed record TierTalentCosts(int DiamondReplaceCost, TalentItemType ItemType, int ItemAmount);
