using Engine;
using Game.Battles.Visuals;
using Game.Characters.Abilities;
using Game.Characters.Statuses;

namespace Game.Widgets.FloatingLabels;

/// Lets what happens in a battle rise over the heads of its heroes.
public interface IFloatingLabelHeroWrapper
{
    /// An amount of 0 isn't told; that of the image stands beside the icon.
    void LoadLabelForType(ISceneElement transform, HeroBattleLabelType labelType, int amount = 0, int imageAmount = 0);

    void LoadLabelForAbility(ISceneElement transform, CharacterAbilityBase ability);
    void LoadLabelForStatus(ISceneElement transform, CharacterStatusBaseData status);
    void ReturnAllToPool();
}
