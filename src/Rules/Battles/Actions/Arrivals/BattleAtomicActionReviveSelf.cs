/*
 * Narrows the inherited revival to the actor himself, and lifts the base class's demand that he be
 * alive, which could not be met after his death.
 */
using Game.Battles.Execution;
using Game.Characters;

namespace Game.Battles.Actions.Arrivals;

/// Revives the actor as a reaction to his own death.
public sealed class BattleAtomicActionReviveSelf : BattleAtomicActionReviveLastDeadAlly
{
    /// <summary>
    /// If true, both inherited conditions are skipped, so a large actor can return too.
    /// </summary>
    public bool shouldIgnoreBlockRevive { get; init; }

    protected override bool CanExecuteAction(CharacterAbilityExecutionDTO dto) => true;

    protected override bool IsCharacterRevivable(CharacterAbilityExecutionDTO dto, ICharacter character)
        => shouldIgnoreBlockRevive || base.IsCharacterRevivable(dto, character);

    protected override bool CanRevive(CharacterAbilityExecutionDTO dto, ICharacter dead) => dead == dto.Character;
}
