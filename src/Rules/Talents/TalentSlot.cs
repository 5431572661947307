using Game.Characters;
using Game.Characters.Talents;
using Game.Rewards.Items;

namespace Game.Talents;

/// A place in a hero's tree as it is now. Tiers count from 0. The places of the preview have no talent until one is chosen.
public sealed record TalentSlot(CharacterTalentBaseData? Talent, TalentTreeSlotState State,
    CharacterRoleCategory Category, TierTalentCosts Costs, int Tier, int Index)
{
    public int RequiredRank => HeroTalentTree.RequiredRank(Tier);
    public int ItemId => ConsumableItemSystem.RoleCategoryAndTypeToItemId(Costs.ItemType, Category);
}
