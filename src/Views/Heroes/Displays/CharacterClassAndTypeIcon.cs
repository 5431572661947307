using Engine;
using Engine.Drawing;
using Game.Characters;
using Game.Kit;
using Game.StaticData.Icons;

namespace Game.Heroes.Displays;

/// The sign of a character's class, and on its corner that of its role.
public sealed class CharacterClassAndTypeIcon : Component
{
    public required SpriteGraphic icon { get; init; }
    public required SpriteGraphic roleIcon { get; init; }

    public void UpdateIcon(ICharacter? character)
    {
        icon.Object.SetActive(character is not null);
        if (character is null) return;
        icon.ShowIcon(CharacterClassAndTypeIcons.GetRegularClassIcon(character.ClassId));
        var role = CharacterClassAndTypeIcons.GetRoleIcon(character.Role);
        if (roleIcon.Object.SetActiveState(role is not null)) roleIcon.ShowIcon(role!);
    }
}
