using Game.Rewards.Items;

namespace Game.Characters.Talents;

/// The costs of talents and of choosing again. Each type of rune is used for four tiers, at a rising price. Rarer heroes pay more. The first four tiers cost
/// half as much, so that players can try talents early.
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
