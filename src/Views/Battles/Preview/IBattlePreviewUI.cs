using Engine;
using Game.Characters;
using Game.Characters.Abilities;

namespace Game.Battles.Preview;

/// The controls for previewing an ability in a sample battle, with the selected actor, target and ability.
public interface IBattlePreviewUI
{
    event Action? OnPlayRequested, OnActorChanged, OnTargetChanged, OnAbilityChanged;

    ICharacter SelectedActor { get; }
    int SelectedTargetId { get; }

    /// The selected ability. Null if the character has no abilities.
    CharacterAbility? SelectedAbility { get; }

    /// The areas at the edges of the screen that are covered by the controls for previewing abilities.
    EdgeInsets Covered { get; }
}
