using Game.Battles.Control;
using Game.Battles.Flow;
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Abilities;

namespace Game.Battles.Automation;

/// Finds the best that one character can do.
public sealed class AutomatedBattleActionUtils(BattleEngineUtils battle)
{
    public BattleEngineUtils Battle => battle;

    /// With the way there, where the best is done from another tile.
    public (BattlePlayerAbilityInput? Input, float Score) TryUsingStrongestActiveAbility(ICharacter character, bool hasMovement, Predicate<CharacterAbility>? abilityFilter = null)
    {
        if (FindStrongest(character, hasMovement, abilityFilter) is not { } plan) return (null, int.MinValue);
        return (plan.Ability == character.MoveAbility ? MoveActionByTarget(character, plan.Target) : Use(plan), plan.Score);
    }

    /// A walk, when no ability does any good from anywhere.
    public ActionPlan? FindStrongest(ICharacter character, bool hasMovement, Predicate<CharacterAbility>? abilityFilter = null)
    {
        var planner = battle.Planner;
        planner.PlanFor(character, hasMovement);
        var origin = battle.BattleMapManager.GetCharacterPositions(character).Origin;
        ActionPlan? best = null;
        var hasAbility = false;
        foreach (var ability in character.ContextData.CharacterAbilities)
        {
            if (!ability.IsActiveAbility || !character.ContextData.IsAbilityAvailable(ability) || abilityFilter?.Invoke(ability) == false) continue;
            hasAbility = true;
            planner.Consider(ability);
            foreach (var tile in planner.FindTargets(ability))
                if (planner.Plan(ability, tile.Position) is { IsMeaningless: false, AffectsOnlyAvoidedTargets: false } plan && IsBetter(plan)) best = plan;
        }

        if (best != null || !hasMovement || !hasAbility || planner.FindBestPlace() is not var (place, score)) return best;
        return new(character.MoveAbility!, place, place, score, IsMeaningless: false, AffectsOnlyAvoidedTargets: false);

        bool IsBetter(ActionPlan plan) => best is not { } known || plan.Score > known.Score
            || plan.Score == known.Score && IBattleMapManager.GetAirDistance(origin, plan.Target) < IBattleMapManager.GetAirDistance(origin, known.Target);
    }

    public BattlePlayerAbilityInput MoveActionByTarget(ICharacter character, GridPosition goal) => new()
    {
        ability = character.MoveAbility,
        actionOption = battle.ExecutionContexts.Aim(null, goal, battle.Planner.PathTo(goal)),
    };

    public BattlePlayerAbilityInput Use(ActionPlan plan) => new()
    {
        ability = plan.Ability,
        actionOption = battle.ExecutionContexts.Aim(battle.BattleMapManager.GetCharacterOnTile(plan.Target), plan.Target,
            plan.StandPosition is { } stand ? battle.Planner.PathTo(stand) : null, isMovementSeparate: true),
    };
}
