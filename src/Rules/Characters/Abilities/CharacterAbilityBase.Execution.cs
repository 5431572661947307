/*
 * Runs the steps of an ability in battle and forecasts them. Execute awaits the actions one by one
 * and checks a step's conditions when its turn comes, so earlier steps can influence them.
 * PredictResult walks the same steps, but sorts their conditions into pass, fail or unknown and
 * lets the actions add to a shared result.
 */
using Game.Battles.Actions;
using Game.Battles.Automation;
using Game.Battles.Conditions;
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Battles.Triggers;

namespace Game.Characters.Abilities;

public abstract partial class CharacterAbilityBase
{
    /// <summary>
    /// Null until DependsOnActorTile is first read; the answer is then kept, which relies on the
    /// steps staying the same.
    /// </summary>
    bool? dependsOnActorTile;

    /// Executes all steps of the ability whose conditions hold. Stops if the acting character dies or is stunned in between.
    public async ValueTask Execute(CharacterAbilityExecutionDTO dto, CancellationToken cancellationToken)
    {
        // An effect triggered by its owner's own death acts when the owner is no longer alive, so
        // it skips both the check here and the one before each action.
        var actsByItsDeath = Trigger is BattleTriggerOnSelfDeath;
        if (Steps.Count == 0 || !dto.Character.IsAlive && !actsByItsDeath) return;
        dto.Utils.Log.LogAbilityExecuted(dto);

        for (var i = 0; i < Steps.Count; i++)
        {
            var step = Steps[i];
            dto.ClearPreviousTargets(true, false);
            // A failed condition skips just this step, before BeginStep is called; later steps
            // still get their turn.
            if (!CheckConditions(step, dto)) continue;
            dto.BeginStep(step);
            for (var j = 0; j < step.Actions.Count; j++)
            {
                // Checked again before each action, since the previous one may have disabled the
                // actor. This ends the whole ability, not only the step.
                if (dto.Character.ContextData.IsCharacterDisabled && !CanTriggerWhileDisabled && !actsByItsDeath) return;
                if (IsDiscardedWhenWaveEnds(step.Actions[j], dto)) continue;
                await step.Actions[j].Execute(dto, cancellationToken);
                cancellationToken.ThrowIfCancellationRequested();
                // An action that selects its own targets is counted only if targets are present;
                // other actions are counted whenever they ran.
                if (step.Actions[j] is not ITargetSelectionStrategyHolder { TargetSelectionStrategy: not null } || dto.Targets.Count > 0)
                    dto.Utils.UsageCounter?.Count(step.Actions[j]);
            }
        }
    }

    /// Predicts the effects of using the ability, without changing anything and without random rolls.
    public void PredictResult(CharacterAbilityExecutionDTO dto, ActionPredictionResult result,
        GridPosition actionPosition, float locationScore, float selfActionScore)
    {
        result.Init(actionPosition, locationScore, selfActionScore);
        for (var i = 0; i < Steps.Count; i++)
        {
            var step = Steps[i];
            var prediction = PredictConditions(step, dto);
            if (prediction == StepPredictionResult.WillFail) continue;
            // The last argument is true only if the step is certain to run; an unknown outcome
            // passes false.
            for (var j = 0; j < step.Actions.Count; j++) step.Actions[j].PredictResult(dto, result, prediction == StepPredictionResult.WillPass);
        }
    }

    /// Whether the predicted effect of this ability can change with the tile from which the actor uses it, other than by the tile's height.
    public bool DependsOnActorTile => dependsOnActorTile ??= Steps.Any(step =>
        step.Actions.Any(action => action.DependsOnActorTile) || step.Conditions.Any(condition => condition.DependsOnActorTile));

    static bool CheckConditions(CharacterAbilityStep step, CharacterAbilityExecutionDTO dto)
    {
        for (var i = 0; i < step.Conditions.Count; i++) if (!step.Conditions[i].CheckCondition(dto)) return false;
        dto.Utils.UsageCounter?.Count([.. step.Conditions]);
        return true;
    }

    /// <summary>
    /// WillFail outweighs Unknown, and Unknown outweighs WillPass: pass, unknown, pass gives
    /// Unknown. A step without conditions passes.
    /// </summary>
    static StepPredictionResult PredictConditions(CharacterAbilityStep step, CharacterAbilityExecutionDTO dto)
    {
        var result = StepPredictionResult.WillPass;
        for (var i = 0; i < step.Conditions.Count; i++)
            switch (step.Conditions[i].PredictCondition(dto))
            {
                case StepPredictionResult.WillFail: return StepPredictionResult.WillFail;
                case StepPredictionResult.Unknown: result = StepPredictionResult.Unknown; break;
            }
        return result;
    }

    /// <summary>
    /// Applies only to actors outside the enemy team, once that team has lost.
    /// </summary>
    static bool IsDiscardedWhenWaveEnds(BattleAtomicAction action, CharacterAbilityExecutionDTO dto) =>
        action.IsResultDiscardedAtWaveEnd && dto.Utils.BattleState.DidEnemyTeamLose() && !dto.Utils.BattleState.IsEnemy(dto.Character);
}
