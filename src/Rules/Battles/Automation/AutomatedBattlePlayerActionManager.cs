using Game.Battles.Control;
using Game.Battles.Map;
using Game.Characters;
using static Game.Battles.Control.BattlePlayerAbilityInput;

namespace Game.Battles.Automation;

/// Plays without a human.
public sealed class AutomatedBattlePlayerActionManager(BattleEngineUtils battle) : IBattlePlayerActionManager
{
    ICharacter? previousActingCharacter;

    public bool IsAutomated => true;

    public void OnTurnStarted() => previousActingCharacter = null;

    public ValueTask<BattlePlayerAbilityInput> GetPlayerAction(CancellationToken cancellationToken) => new(Decide());

    /// Everybody who still has a turn says what it would do best; the best of all is done. Who has just acted goes on if it can.
    BattlePlayerAbilityInput Decide()
    {
        var state = battle.BattleState;
        var (best, bestScore, chosen) = (SKIP_TEAM_TURN_PLAYER_INPUT, float.MinValue, (ICharacter?)null);
        battle.Planner.Look(state.ActingTeamTurnCharacters[0]);
        foreach (var character in state.ActingTeamTurnCharacters)
        {
            if (character.ContextData.IsCharacterDisabled) continue;
            state.ActingCharacter = character;
            var (input, score) = FindStrongestAction(character, state.HasMovementPerCharacter[character]);
            if (character == previousActingCharacter) score *= ActionPredictionScoreConsts.UsingPreviousCharacterMultiplier;
            if (input != null && score > bestScore) (best, bestScore, chosen) = (input, score, character);
        }
        if (chosen != null) state.ActingCharacter = previousActingCharacter = chosen;
        return best;
    }

    /// What needs walking first is answered by the walk alone: afterwards everything is thought over again.
    (BattlePlayerAbilityInput? Input, float Score) FindStrongestAction(ICharacter character, bool hasMovement)
    {
        battle.Planner.PlanFor(character, hasMovement);
        var origin = battle.BattleMapManager.GetCharacterPositions(character).Origin;
        ActionPlan? best = null;
        var hasAbility = false;
        foreach (var ability in character.ContextData.CharacterAbilities)
        {
            if (!ability.IsActiveAbility || !character.ContextData.IsAbilityAvailable(ability)) continue;
            hasAbility = true;
            battle.Planner.Consider(ability);
            foreach (var tile in battle.Planner.FindTargets(ability))
                if (battle.Planner.Plan(ability, tile.Position) is { IsMeaningless: false, AffectsOnlyAvoidedTargets: false } plan && IsBetter(plan)) best = plan;
        }

        if (best is { } chosen)
            return (chosen.StandPosition is { } stand ? Walk(character, stand) : Use(chosen), chosen.Score);
        return hasMovement && hasAbility && battle.Planner.FindBestPlace() is { } place ? (Walk(character, place.Position), place.Score) : (null, int.MinValue);

        bool IsBetter(ActionPlan plan) => best is not { } known || plan.Score > known.Score
            || plan.Score == known.Score && IBattleMapManager.GetAirDistance(origin, plan.Target) < IBattleMapManager.GetAirDistance(origin, known.Target);
    }

    BattlePlayerAbilityInput Use(ActionPlan plan) => new()
    {
        ability = plan.Ability,
        actionOption = new() { target = battle.BattleMapManager.GetCharacterOnTile(plan.Target), targetPosition = plan.Target },
    };

    BattlePlayerAbilityInput Walk(ICharacter character, GridPosition goal) => new()
    {
        ability = character.MoveAbility,
        actionOption = new() { targetPosition = goal, path = battle.Planner.PathTo(goal) },
    };
}
