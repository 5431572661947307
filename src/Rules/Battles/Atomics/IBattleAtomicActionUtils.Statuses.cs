using Game.Battles.Actions;
using Game.Battles.Execution;
using Game.Characters;
using Game.Characters.Statuses;
using static Game.Characters.Statuses.CharacterStatusBaseData;

namespace Game.Battles.Atomics;

public partial interface IBattleAtomicActionUtils
{
    void AddStatusToCharacter(CharacterAbilityExecutionDTO dto, ICharacter actor, ICharacter target, CharacterStatusBaseData status, int duration,
        StatusLifespan lifespan, bool ignoreExistingStatus = false, bool ignoreBlockingStatuses = false, bool isReflectingStatus = false);

    /// Adds a status to the target, with this chance in percent.
    void AddStatusToCharacter(CharacterAbilityExecutionDTO dto, ICharacter actor, ICharacter target, CharacterStatusBaseData status, int duration, int chance,
        StatusLifespan lifespan, bool ignoreExistingStatus = false, bool ignoreBlockingStatuses = false, bool isReflectingStatus = false);

    /// Removes a status. If it prevented the character from acting, he can act now.
    void RemoveStatusFromCharacter(ICharacter target, CharacterStatusBaseData status);
    void RemoveStatusesFromCharacter(ICharacter target, IReadOnlyList<CharacterStatusBaseData> statuses, bool hideRemovalLabel);
    void RemoveRemovableStatusesByTypeFromCharacter(ICharacter target, StatusEffectType type);
    void RemoveRandomStatusByTypeFromCharacter(ICharacter target, StatusEffectType type);

    void StealBuffsFromCharacter(CharacterAbilityExecutionDTO dto, ICharacter actor, ICharacter target,
        AtomicActionParamsAbilitySelection abilitySelection, int appliedStatusDuration);
    void CopyTargetBuffsToSelf(CharacterAbilityExecutionDTO dto, ICharacter actor, ICharacter target,
        AtomicActionParamsAbilitySelection abilitySelection, int appliedStatusDuration);
    void CopyAllStatusesToCharacter(CharacterAbilityExecutionDTO dto, ICharacter actor, ICharacter target, StatusEffectType type, int appliedStatusDuration);

    /// Adds this number of turns to the remaining duration of the target's status. Negative values shorten it. `chance` is the probability of that in
    /// percent.
    void ChangeSpecificStatusDuration(ICharacter target, CharacterStatusBaseData status, int chance, int turns);
    void ChangeRandomStatusDuration(ICharacter target, StatusEffectType type, int chance, int turns);
    void ChangeAllStatusDurations(ICharacter target, StatusEffectType type, int chance, int turns);

    void CharacterGainTurn(CharacterAbilityExecutionDTO dto, ICharacter actor, ICharacter target, bool gainActionOnly, string? effect = null);
}
