using Game.Battles.Automation;
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Statuses;

namespace Game.Battles.Actions;

/// An action within a step of an ability. To add one, derive a class whose name begins with BattleAtomicAction: content calls BattleAtomicActionAttack
/// "Attack" and sets its members by name.
public abstract class BattleAtomicAction
{
    public enum AnimationType { Once, PerTarget, PerTargetAndHit, None, PerHit }

    public AnimationType animationType { get; init => (field, HasOwnAnimation) = (value, true); }

    /// False if the action has no animation of its own, because the step of the ability to which it belongs already shows one.
    public bool HasOwnAnimation { get; private init; }

    /// True if the action's result is irrelevant once the wave is won, as for summoning.
    public virtual bool IsResultDiscardedAtWaveEnd => false;

    /// True if the predicted result of this action can depend on the tile from which the actor performs it, apart from the tile's height.
    public virtual bool DependsOnActorTile => true;

    /// The target that the action chooses itself, regardless of where the ability is aimed. Null if the player chooses it.
    public virtual ICharacter? FindOwnTarget(CharacterAbilityExecutionDTO dto) => null;

    /// The statuses that the action can apply to others.
    public virtual IEnumerable<CharacterStatusBaseData> AppliedStatuses => [];

    /// The action's contribution to the estimated strength of its ability, which is part of the character's power.
    public virtual float GetActionPower(CharacterData characterData, CharacterAbilityBaseData abilityBaseData) => 0;

    public abstract ValueTask Execute(CharacterAbilityExecutionDTO dto, CancellationToken cancellationToken);

    /// Adds the predicted effect to the result. isActionGuaranteed is false if a condition for this action may still fail. Must not change the battle or use
    /// random numbers.
    public abstract void PredictResult(CharacterAbilityExecutionDTO dto, ActionPredictionResult result, bool isActionGuaranteed);

    protected static async ValueTask AnimateCharacterAbility(CharacterAbilityExecutionDTO dto,
        IReadOnlyList<GridPosition> positions, CancellationToken cancellationToken)
    {
        if (dto.Utils.BattleState.IsInstantBattle) return;
        await dto.Utils.BattleMapVisuals.AnimateCharacterPerformAbility(dto.Character, positions, dto.Ability, dto.VFXBaseData, cancellationToken);
        cancellationToken.ThrowIfCancellationRequested();
    }

    protected static async ValueTask AnimateTargetReaction(CharacterAbilityExecutionDTO dto, ICharacter target, CancellationToken cancellationToken)
    {
        if (dto.Utils.BattleState.IsInstantBattle) return;
        await dto.Utils.BattleMapVisuals.AnimateTargetReaction(target, dto, cancellationToken);
        cancellationToken.ThrowIfCancellationRequested();
    }
}
