using Game.Characters;
using Game.Wording;

namespace Game.StaticData.Icons;

public static class CharacterClassAndTypeIcons
{
    public static string GetRegularClassIcon(CharacterClasses charClass) => IconNameResolver.Word(charClass);

    public static string? GetRoleIcon(CharacterRole role) => IconNameResolver.FromInlineSprite(GameConsts.InlineSprites.RoleSprite(role));
}
