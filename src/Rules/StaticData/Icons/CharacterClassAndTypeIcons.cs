/*
 * Finds class icons by the enum member's name and role icons through the role's inline sprite.
 */
using Game.Characters;
using Game.Wording;

namespace Game.StaticData.Icons;

public static class CharacterClassAndTypeIcons
{
    public static string GetRegularClassIcon(CharacterClasses charClass) => IconNameConverter.FromEnum(charClass);

    public static string? GetRoleIcon(CharacterRole role) => IconNameConverter.FromInlineSprite(GameConsts.InlineSprites.RoleSprite(role));
}
