/*
 * Picks the sprites for a character's class and role, and hides what doesn't apply: a null
 * character hides the class icon, a role without an icon only the role icon.
 */
using Engine;
using Engine.Drawing;
using Game.Characters;
using Game.Kit;
using Game.StaticData.Icons;

namespace Game.Heroes.Displays;

/// The icon of a character's class, with that of its role in the corner.
public sealed class CharacterClassAndTypeIcon : Component
{
    public required SpriteGraphic icon { get; init; }
    public required SpriteGraphic roleIcon { get; init; }

    public void UpdateIcon(ICharacter? character)
    {
        icon.Object.SetActive(character is not null);
        // The role icon needs no hiding here if ClassIcon built the display, because it is then a
        // child of the class icon and disappears with it.
        if (character is null) return;
        icon.ShowIcon(CharacterClassAndTypeIcons.GetRegularClassIcon(character.ClassId));
        var role = CharacterClassAndTypeIcons.GetRoleIcon(character.Role);
        if (roleIcon.Object.SetActiveState(role is not null)) roleIcon.ShowIcon(role!);
    }
}
