/*
 * Builds a rune's icon name, with the item type before the role category.
 */
using Game.Characters;
using Game.Rewards.Items;

namespace Game.StaticData.Icons;

public static class TalentItemIcons
{
    public static string Get(CharacterRoleCategory roleCategory, TalentItemType type)
        => $"{IconNameConverter.FromEnum(type)}-rune-{IconNameConverter.FromEnum(roleCategory)}";
}
