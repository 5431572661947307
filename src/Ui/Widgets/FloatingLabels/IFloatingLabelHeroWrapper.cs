using Engine;
using Game.Battles.Visuals;
using Game.Characters.Abilities;
using Game.Characters.Statuses;

namespace Game.Widgets.FloatingLabels;

/// Shows the events of a battle as floating labels above the characters.
public interface IFloatingLabelHeroWrapper
{
    /// Shows a label for a battle event above a character. `amount` is the number in its text, such as the damage, and imageAmount the one beside its icon. 0
    /// shows no number.
    void LoadLabelForType(ISceneElement transform, HeroBattleLabelType labelType, int amount = 0, int imageAmount = 0);

    void LoadLabelForAbility(ISceneElement transform, CharacterAbilityBase ability);
    void LoadLabelForStatus(ISceneElement transform, CharacterStatusBaseData status);
    void ReturnAllToPool();
}
