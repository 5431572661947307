/*
 * Declares the operations that put statuses on a character and that give one an extra turn.
 */
using Game.Characters;
using Game.Characters.Statuses;

namespace Game.Battles;

public partial interface IBattleAtomicActionUtils
{
    /// <summary>
    /// The overload below takes a chance as another int right after the duration, so mind the order
    /// of the two numbers.
    /// </summary>
    void AddStatusToCharacter(CharacterAbilityExecutionDTO dto, ICharacter actor, ICharacter target, CharacterStatusBaseData status, int duration,
        StatusLifespan lifespan, bool ignoreExistingStatus = false, bool ignoreBlockingStatuses = false, bool isReflectingStatus = false);

    /// The chance is in percent.
    void AddStatusToCharacter(CharacterAbilityExecutionDTO dto, ICharacter actor, ICharacter target, CharacterStatusBaseData status, int duration, int chance,
        StatusLifespan lifespan, bool ignoreExistingStatus = false, bool ignoreBlockingStatuses = false, bool isReflectingStatus = false);

    /// <summary>
    /// With gainActionOnly, the target gains just an action and not a whole turn.
    /// </summary>
    void CharacterGainTurn(CharacterAbilityExecutionDTO dto, ICharacter actor, ICharacter target, bool gainActionOnly, string? effect = null);
}
