using Game.Battles.Control;
using Game.Battles.Flow;
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Abilities;

namespace Game.Battles.Automation;

/// Finds the best action of a single character for the auto-battle.
public sealed class AutomatedBattleActionUtils(BattleEngineUtils battle)
{
    public BattleEngineUtils Battle => battle;

    /// Plans the character's possible actions for the auto-battle. With hasMovement, he may also move first. Uses the snapshot of the battlefield that was
    /// taken for the whole side at the start of the decision.
    public CharacterActionPlanner PlanFor(ICharacter character, bool hasMovement) => battle.Planner.PlanFor(character, hasMovement, hasLooked: true);

    /// The strongest available ability and its score. The input includes a path if the ability is best used from another tile. It is null if the character
    /// can't do anything useful.
    public (BattlePlayerAbilityInput? Input, float Score) TryUsingStrongestActiveAbility(ICharacter character,
        bool hasMovement, Predicate<CharacterAbility>? abilityFilter = null)
    {
        var planner = PlanFor(character, hasMovement);
        if (FindStrongest(planner, abilityFilter) is not { } plan) return (null, int.MinValue);
        return (plan.Ability == character.MoveAbility
            ? MoveActionByTarget(planner, plan.Target) : Use(plan, plan.StandPosition is { } standPosition ? planner.PathTo(standPosition) : null), plan.Score);
    }

    /// The strongest action that the character can do now with one of its abilities, or a move if no ability is useful from any tile. Null if neither is
    /// possible. Abilities for which `abilityFilter` returns false are ignored.
    public ActionPlan? FindStrongest(CharacterActionPlanner planner, Predicate<CharacterAbility>? abilityFilter = null)
    {
        var character = planner.Actor;
        var origin = battle.BattleMapManager.GetCharacterPositions(character).Origin;
        ActionPlan? best = null;
        var hasAbility = false;
        foreach (var ability in character.ContextData.CharacterAbilities)
        {
            if (!ability.IsActiveAbility || !character.ContextData.IsAbilityAvailable(ability) || abilityFilter?.Invoke(ability) == false) continue;
            hasAbility = true;
            foreach (var tile in planner.FindTargets(ability))
                if (planner.Plan(ability, tile.Position) is { IsMeaningless: false, AffectsOnlyAvoidedTargets: false } plan && IsBetter(plan)) best = plan;
        }

        if (best != null || !hasAbility || planner.FindBestPlace() is not var (place, score)) return best;
        return new(character.MoveAbility!, place, place, score, IsMeaningless: false, AffectsOnlyAvoidedTargets: false);

        bool IsBetter(ActionPlan plan) => best is not { } known || plan.Score > known.Score
            || plan.Score == known.Score && IBattleMapManager.GetAirDistance(origin, plan.Target) < IBattleMapManager.GetAirDistance(origin, known.Target);
    }

    public BattlePlayerAbilityInput MoveActionByTarget(CharacterActionPlanner planner, GridPosition goal) => new()
    {
        ability = planner.Actor.MoveAbility,
        actionOption = battle.ExecutionContexts.Aim(null, goal, planner.PathTo(goal)),
    };

    public BattlePlayerAbilityInput Use(ActionPlan plan, GridPosition[]? path) => new()
    {
        ability = plan.Ability,
        actionOption = battle.ExecutionContexts.Aim(battle.BattleMapManager.GetCharacterOnTile(plan.Target), plan.Target, path, isMovementSeparate: true),
    };
}
