using Game.Characters;
using Game.Rewards.Items;

namespace Game.StaticData.Icons;

public static class TalentItemIcons
{
    public static string Get(CharacterRoleCategory roleCategory, TalentItemType type) => $"{IconNames.Word(type)}-rune-{IconNames.Word(roleCategory)}";
}
