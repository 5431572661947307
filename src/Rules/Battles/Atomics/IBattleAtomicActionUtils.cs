using Game.Battles.Execution;
using Game.Battles.States;
using Game.Battles.Targets;
using Game.Battles.Visuals;
using Game.Characters;
using Game.Characters.Abilities;
using Infrastructure.Values;

namespace Game.Battles.Atomics;

/// The effects of actions on characters. Every change that an action makes goes through this interface, whose members are grouped in files by topic.
public partial interface IBattleAtomicActionUtils
{
    /// Calculates the result of an attack that is really carried out: its damage, and by chance whether it is critical or blocked.
    BattleAttackHitResult CalculateAttackHitResult(CharacterAbilityExecutionDTO dto, ICharacter actor, ICharacter target, bool isHittingShield,
        bool ignoreDefense, bool cannotBeBlocked, CharacterAbilityRangeType abilityRangeType,
        float abilityMultiplier, BattleAtomicActionTargetSelectionStrategy strategy);

    /// Predicts an attack's damage without random values: the possible range, and the guaranteed part.
    (RangeStruct<int> Range, int Guaranteed) PredictAttackHitDamage(CharacterAbilityExecutionDTO dto, ICharacter actor, CharacterPositions actorPositions,
        ICharacter target, bool isHittingShield, bool ignoreDefense, bool cannotBeBlocked, float abilityMultiplier,
        CharacterAbilityRangeType abilityRangeType, BattleAtomicActionTargetSelectionStrategy strategy);

    int GetAttacksCount(ICharacter actor, ICharacter target, CharacterPositions actorPositions, int baseAttacksCount);

    /// The amount by which the target's health changes. Negative for damage.
    int CalculateHealValue(ICharacter actor, ICharacter target, float healthMultiplier, AbilityBaseHealthValue baseHealthValue);
    int CalculateMaxHealthDelta(ICharacter actor, ICharacter target, float healthMultiplier, AbilityBaseHealthValue baseHealthValue);
    int CalculateShieldsToAdd(ICharacter target, int shieldsToAdd, int externalMaxShields = 0);

    /// Changes a character's health. Returns the actual change.
    ValueTask<int> ChangeCharacterHealth(CharacterAbilityExecutionDTO dto, ICharacter target, int delta, ICharacter source,
        CancellationToken cancellationToken, bool forceWaitingForDeath = false, bool allowCannotBeKilledModifier = true);
    ValueTask ChangeCharacterMaxHealth(CharacterAbilityExecutionDTO dto, ICharacter actor, ICharacter target, int delta, CancellationToken cancellationToken);
    void ChangeCharacterShields(CharacterAbilityExecutionDTO dto, ICharacter actor, ICharacter target, int delta);
    ValueTask KillCharacter(CharacterAbilityExecutionDTO dto, ICharacter target, ICharacter source, CancellationToken cancellationToken);

    /// Removes a character who has died, was dismissed or disappears. He then counts as a casualty of the battle. Shows no animation.
    void RemoveCharacter(ICharacter character);

    /// The character who caused the ability: for the ability of a status, the one who applied it; otherwise the actor.
    ICharacter GetRootSourceForAbility(ICharacter actor, CharacterAbilityBase ability);

    void ReportCharacterAttacked(CharacterAbilityExecutionDTO dto, ICharacter actor, ICharacter target);
    void ReportCharacterBlockedAttack(ICharacter actor, ICharacter target);
    void ReportCharacterCriticalHit(ICharacter actor, ICharacter target);

    void AddToAttacksStatistics(CharacterAbilityExecutionDTO dto, ICharacter source, ICharacter target);
    void AddSummonedMinionInfoToStatistics(CharacterAbilityExecutionDTO dto, ICharacter source, ICharacter minion);

    void AnimateCharacterLabel(ICharacter character, HeroBattleLabelType labelType, int amount = 0, int imageAmount = 0, string? effect = null);
    void AnimateCharacterDamage(ICharacter target, int damage);
    void AnimateCharacterHit(ICharacter target, BattleAttackHitResult hitResult, bool allowCannotBeKilledModifier);
}
