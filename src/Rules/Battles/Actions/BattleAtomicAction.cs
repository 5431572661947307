using Game.Battles.Automation;
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Statuses;

namespace Game.Battles.Actions;

/// One thing that happens in a step of an ability. A new kind is a class with this name before its own: content calls
/// BattleAtomicActionAttack "Attack" and fills its members by their names.
public abstract class BattleAtomicAction
{
    public enum AnimationType { Once, PerTarget, PerTargetAndHit, None, PerHit }

    public AnimationType animationType { get; init => (field, HasOwnAnimation) = (value, true); }

    /// An action that doesn't say how it is shown is acted out together with its step.
    public bool HasOwnAnimation { get; private init; }

    /// True for summoning: when the wave is won, nobody waits for its result.
    public virtual bool IsResultDiscardedAtWaveEnd => false;

    /// Whether the prediction may change with the tile from which the actor acts, other than by its height.
    public virtual bool DependsOnActorTile => true;

    /// The target that the action finds by itself, wherever the ability is aimed. Null if the player chooses it.
    public virtual ICharacter? FindOwnTarget(CharacterAbilityExecutionDTO dto) => null;

    /// Statuses that others can get by the action.
    public virtual IEnumerable<CharacterStatusBaseData> AppliedStatuses => [];

    /// What the action adds to the worth of its ability.
    public virtual float GetActionPower(CharacterData characterData, CharacterAbilityBaseData abilityBaseData) => 0;

    public abstract ValueTask Execute(CharacterAbilityExecutionDTO dto, CancellationToken cancellationToken);

    /// Adds what the action would do; it changes nothing and draws nothing.
    public abstract void PredictResult(CharacterAbilityExecutionDTO dto, ActionPredictionResult result, bool isActionGuaranteed);

    protected static async ValueTask AnimateCharacterAbility(CharacterAbilityExecutionDTO dto, IReadOnlyList<GridPosition> positions, CancellationToken cancellationToken)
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
