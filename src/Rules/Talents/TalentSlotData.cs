using Game.Characters;
using Game.Characters.Talents;
using Game.Rewards.Items;

namespace Game.Talents;

/// A slot in a hero's talent tree. Tiers are counted from 0. In the preview, slots without a selection have no talent.
public sealed record TalentSlotData(CharacterTalentBaseData? Talent, TalentTreeSlotState State,
    CharacterRoleCategory Category, TierTalentCosts Costs, int Tier, int Index)
{
    public int RequiredRank => HeroTalentTree.RequiredRank(Tier);
    public int ItemId => ConsumableItemSystem.RoleCategoryAndTypeToItemId(Costs.ItemType, Category);
}
