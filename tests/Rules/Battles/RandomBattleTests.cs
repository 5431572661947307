/*
 * Compares the map manager and the action planner with slow, plain calculations in random battles
 * that RandomBattle interrupts at a decision, and measures the memory that predictions allocate.
 * The seed feeds the heroes, the decisions and the tiles picked here, so messages name it where
 * they can. Battles run on several threads, and the lambdas work with the battle and actor handed
 * to them.
 */
using Game.Battles.Actions;
using Game.Battles.Automation;
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Abilities;
using Xunit;

namespace Tests.Battles;

public class RandomBattleTests
{
    /// With any combination of rules.
    [Fact]
    public void Every_battle_ends_by_the_rules() => RandomBattle.ForSeeds(40, RandomBattle.Fight);

    [Fact]
    public void Sets_of_tiles_reach_see_and_walk_like_plain_searches() => RandomBattle.ForSeeds(1000, seed => RandomBattle.Interrupt(seed, (battle, actor) =>
    {
        var (map, plain, random) = (battle.BattleMapManager, new PlainGeometry(battle), new Random(seed));
        GridPosition[] tiles = [.. map.BattleMapData.TileList.Where(tile => tile.TileConfig.canBeOccupied).Select(tile => tile.Position)];
        // Reach is tested from a random tile and not just from where the actor stands, while
        // walking starts at the actor's origin, as it does in Ways.
        var (origin, from) = (map.GetCharacterPositions(actor).Origin, tiles[random.Next(tiles.Length)]);
        var ways = plain.Ways(actor, MovementStoppingTilesEffects.Costly);
        foreach (var to in tiles)
        {
            // Relies on the order of the enum: it covers the values from Melee up to the one
            // before UnlimitedMelee.
            for (var range = CharacterAbilityRangeType.Melee; range < CharacterAbilityRangeType.UnlimitedMelee; range++)
                Assert.Equal(plain.Reach(actor, from, to, range), map.CalcTargetReachability(actor, new([from]), to, range, AbilityCategory.Harmful));
            // A tile that is missing from the plain costs can't be reached, so the expected path
            // cost is null.
            Assert.Equal(ways.TryGetValue(to, out var cost) ? cost : null, map.GetMovementPath(actor, origin, to, CharacterMoveType.Walk, true, MovementStoppingTilesEffects.Costly));
        }

        var moves = new List<GridPosition>();
        map.GetMovementRange(actor, moves);
        Assert.Equal(plain.MovementRange(actor).ToHashSet(), moves.ToHashSet());
    }));

    /// The planner skips predictions that can't differ. This test predicts the result for each position.
    [Fact]
    public void No_place_is_better_than_the_one_that_the_planner_finds() => RandomBattle.ForSeeds(1000, seed => RandomBattle.Interrupt(seed, (battle, actor) =>
    {
        var (map, planner, stands) = (battle.BattleMapManager, battle.Planner.PlanFor(actor, hasMovement: true), new List<GridPosition>());
        // If the actor can't move, the list stays empty and no other places are compared.
        if (actor.CanMove) map.GetMovementRange(actor, stands);
        foreach (var (ability, target) in Options(planner, actor))
        {
            if (planner.Plan(ability, target) is not { } plan || map.GetCharacterOnTile(target) == actor) continue;
            // What the ability scores on the actor itself when used without moving, or 0 if the
            // plan moves and LookAt doesn't offer the present place. The loop puts this value into
            // the result of each stand position, so that they differ by target and location alone.
            var own = plan.StandPosition == null || planner.LookAt(ability, target).Here ? Predict(ability, target, null).GetTargetResult(actor)?.score ?? 0 : 0;
            foreach (var standPosition in stands.Where(standPosition => standPosition != target && CanUseFrom(standPosition)))
            {
                var result = Predict(ability, target, standPosition);
                (result.locationScore, result.selfActionScore) = (map.CalcLocationPredictionScore(standPosition, false, actor, ability), own);
                var score = result.GetScore(actor, ability.Cooldown);
                // The planner's own place must give exactly its score. Another place may tie but
                // not win, unless its result is meaningless.
                if (standPosition == plan.StandPosition) Assert.Equal(score, plan.Score);
                else if (!result.IsResultMeaningless(actor)) Assert.True(score <= plan.Score, $"seed {seed}: {ability} on {target} from {standPosition}: {score} > {plan.Score}");
            }

            // Ranged abilities also need a tile outside the threatened set, which holds tile
            // numbers rather than positions.
            bool CanUseFrom(GridPosition standPosition) => map.CalcTargetReachability(actor, new([standPosition]), target, ability.RangeType, ability.Category, ability) == TargetReachability.InReach
                && (ability.RangeType != CharacterAbilityRangeType.Ranged || !map.GetThreatened(actor).Contains(map.Area.NumberOf(standPosition)));
        }

        ActionPredictionResult Predict(CharacterAbility ability, GridPosition target, GridPosition? standPosition)
        {
            // Set while another stand position is predicted, as statuses tied to the actor's
            // present tile shouldn't count there, and cleared afterwards so that the next
            // prediction without a move includes them.
            actor.ShouldIgnoreLocationBasedContextStatuses = standPosition != null;
            var result = planner.Show(new(ability, target, standPosition, 0, false, false));
            actor.ShouldIgnoreLocationBasedContextStatuses = false;
            return result;
        }
    }));

    [Fact]
    public void A_prediction_leaves_no_garbage() => RandomBattle.ForSeeds(300, seed => RandomBattle.Interrupt(seed, (battle, actor) =>
    {
        // Shared by all options of a battle, so that what one prediction has grown can serve the
        // next.
        var (dto, result) = (new CharacterAbilityExecutionDTO(), new ActionPredictionResult());
        foreach (var (ability, target) in Options(battle.Planner.PlanFor(actor, hasMovement: true), actor))
        {
            var option = new BattleActionOption();
            // The first calls fill reused lists, so only the lowest value counts.
            var garbage = Enumerable.Range(0, 4).Min(_ =>
            {
                // Counts the allocations of this thread alone, so battles running in parallel
                // don't disturb it. The option is created before the measurement for the same
                // reason.
                var before = GC.GetAllocatedBytesForCurrentThread();
                (option.target, option.targetPosition) = (battle.BattleMapManager.GetCharacterOnTile(target), target);
                dto.Init(battle, actor, option, ability);
                ability.PredictResult(dto, result, default, 0, 0);
                return GC.GetAllocatedBytesForCurrentThread() - before;
            });
            Assert.True(garbage == 0, $"seed {seed}: {garbage} bytes by {string.Join(", ", ability.Steps.SelectMany(step => step.Actions).Select(Name))}");
        }

        static string Name(BattleAtomicAction action) => $"{action.GetType().Name} {(action as ITargetSelectionStrategyHolder)?.TargetSelectionStrategy?.GetType().Name}";
    }));

    /// <summary>
    /// Yields up to six targets for each active ability. ToArray finishes the search before the
    /// first pair is handed out, so the caller can use the planner in its loop without disturbing
    /// the enumeration.
    /// </summary>
    static IEnumerable<(CharacterAbility Ability, GridPosition Target)> Options(CharacterActionPlanner planner, ICharacter actor) =>
        from ability in actor.CharacterAbilities
        where ability.IsActiveAbility
        from tile in planner.FindTargets(ability).Take(6).ToArray()
        select (ability, tile.Position);
}
