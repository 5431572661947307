using Engine;
using Game.Characters;
using Game.Characters.Abilities;

namespace Game.Battles.Preview;

/// Who is to use which ability at whom.
public interface IBattlePreviewUI
{
    event Action? OnPlayRequested, OnActorChanged, OnTargetChanged, OnAbilityChanged;

    ICharacter SelectedActor { get; }
    int SelectedTargetId { get; }

    /// Null for one who has none.
    CharacterAbility? SelectedAbility { get; }

    /// What the screen hides of the stage.
    EdgeInsets Covered { get; }
}
