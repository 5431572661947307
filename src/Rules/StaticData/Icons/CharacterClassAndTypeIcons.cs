using Game.Characters;
using Game.Wording;

namespace Game.StaticData.Icons;

public static class CharacterClassAndTypeIcons
{
    public static string GetRegularClassIcon(CharacterClasses charClass) => IconNames.Word(charClass);

    public static string? GetRoleIcon(CharacterRole role) => IconNames.AmongWords(GameConsts.InlineSprites.RoleSprite(role));
}
