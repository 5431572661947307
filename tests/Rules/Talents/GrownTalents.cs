using Game.Characters;
using Game.Rewards.Items;
using Tests.Players;

namespace Tests.Talents;

/// Runes of all kinds, as many as the player has earned by that day.
sealed class GrownTalents : IGrownShare
{
    public void Grow(Household home, Pace pace)
    {
        foreach (var category in Enum.GetValues<CharacterRoleCategory>())
            foreach (var (size, type) in Enum.GetValues<TalentItemType>().Index())
                home.Player.AddItemToInventory(PurchaseableItemTypes.TalentItem, ConsumableItemSystem.RoleCategoryAndTypeToItemId(type, category), pace.Day / (1 + 3 * size));
    }
}
