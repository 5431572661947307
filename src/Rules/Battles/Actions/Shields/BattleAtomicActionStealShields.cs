/*
 * Destroys shields on the targets through the base class and gives the actor as many of them as he
 * can take. Destroy is the step that is extended, so the count it receives is already capped by
 * what the target has. Prediction runs the base version for the target first, then adds scores to
 * the actor's own result.
 */
using Game.Battles.Automation;
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Abilities;
using Infrastructure.Content;

namespace Game.Battles.Actions.Shields;

/// Takes shields from the targets for the actor. Those above his limit are lost.
public sealed class BattleAtomicActionStealShields : BattleAtomicActionDestroyShieldsBase
{
    [AllowedRange(0, 99)] public int shieldsToSteal { get; init; } = 1;

    public override float GetActionPower(CharacterData characterData, CharacterAbilityBaseData abilityBaseData) => shieldsToSteal * 0.65f;
    protected override int MaxShieldsToDestroy(ICharacter target) => shieldsToSteal;
    protected override bool IsTargetRelevant(CharacterAbilityExecutionDTO dto, ICharacter? potentialTarget) =>
        base.IsTargetRelevant(dto, potentialTarget) && potentialTarget!.CanGainShields;

    protected override void Destroy(CharacterAbilityExecutionDTO dto, ICharacter target, int shields)
    {
        // Only a living actor can take the shields, so if he is dead the targets keep theirs.
        if (!dto.Character.IsAlive) return;
        base.Destroy(dto, target, shields);
        // Starts from the count really taken, not from shieldsToSteal: 3 wanted from a target with
        // 1 shield offers the actor just 1.
        dto.Utils.AtomicActionUtils.ChangeCharacterShields(dto, dto.Character, dto.Character,
            dto.Utils.AtomicActionUtils.CalculateShieldsToAdd(dto.Character, shields));
    }

    protected override void PredictSingleTargetResult(CharacterAbilityExecutionDTO dto,
        BattleMapTileData targetTileData, ActionPredictionResult result, bool isActionGuaranteed)
    {
        base.PredictSingleTargetResult(dto, targetTileData, result, isActionGuaranteed);
        // The base call can't tell that it ended early, so the tile and the count are checked
        // again; with 0 shields no entry is made here for the actor.
        if (dto.Utils.BattleMapManager.GetCharacterOnTile(targetTileData.Position) is not { } target
            || GetShieldsToDestroy(target) is not (> 0 and var shields)) return;
        var (actor, own) = (dto.Character, result.GetOrCreateTargetResult(dto.Character));
        own.AddScore(actor, AutomationSchemaFactorType.DestroyShield, isActionGuaranteed, shields * target.MaxHealth);
        own.AddScore(actor, AutomationSchemaFactorType.AddShield, isActionGuaranteed,
            dto.Utils.AtomicActionUtils.CalculateShieldsToAdd(actor, shields) * actor.MaxHealth);
    }
}
