/*
 * Works out reach, walking costs and movement ranges from single tile lookups, as expected values
 * for the map manager's own answers. Reach checks distance, then protection, then sight.
 * MovementRange filters either the costs from Ways or plain air distances. Nothing is cached
 * between calls, so results follow the board as it is at that moment.
 */
using Game.Battles.Flow;
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Abilities;
using static Game.Characters.Abilities.CharacterAbilityRangeType;

namespace Tests.Battles;

/// Ranges, lines of sight and ways, calculated tile by tile: slow, but easy to read.
sealed class PlainGeometry(BattleEngineUtils battle)
{
    IBattleMapManager Map => battle.BattleMapManager;

    public TargetReachability Reach(ICharacter actor, GridPosition from, GridPosition to, CharacterAbilityRangeType rangeType)
    {
        var distance = IBattleMapManager.GetAirDistance(from, to);
        // Neighbours that the map doesn't count as adjacent are treated as two tiles apart, so
        // Melee (1 to 1) misses them, while Ranged (from 2) can reach them.
        if (distance == 1 && !Map.IsAdjacent(from, to)) distance = 2;
        var (min, max) = rangeType switch
        {
            Melee => (1, 1),
            Ranged => (2, actor.CurrentSkillRange),
            Self => (0, 0),
            Any => (0, actor.CurrentSkillRange),
            MeleeAndRanged => (1, actor.CurrentSkillRange),
            _ => (0, int.MaxValue),
        };
        if (distance < min || distance > max) return TargetReachability.OutOfReach;
        if (Map.GetCharacterOnTile(to) is { } target && (distance > 1 ? target.HasNonAdjacentProtectionModifier : target.HasAdjacentProtectionModifier)) return TargetReachability.OutOfReach;
        return rangeType is Ranged or Any or MeleeAndRanged && !Sees(actor, from, to) ? TargetReachability.NotInSight : TargetReachability.InReach;
    }

    /// The costs of the cheapest way to each tile. Other characters' tiles can be reached, but not all of them can be passed.
    public Dictionary<GridPosition, int> Ways(ICharacter actor, MovementStoppingTilesEffects stopping)
    {
        var start = Map.GetCharacterPositions(actor).Origin;
        var (costs, open) = (new Dictionary<GridPosition, int>(), new PriorityQueue<GridPosition, int>([(start, 0)]));
        while (open.TryDequeue(out var position, out var cost))
        {
            // The queue yields the cheapest entry first, so the first cost stored for a tile is
            // final and later entries are skipped. A tile that can't be crossed keeps its cost but
            // leads nowhere. The start is exempt, or an actor on a stopping tile could never leave
            // it.
            if (!costs.TryAdd(position, cost) || position != start && !CanCross(actor, position, stopping)) continue;
            // The cost is paid on entering a tile. With Costly, a plain tile followed by a
            // stopping one costs 1 + 3 = 4. With Stop, the second one costs 1, but CanCross ends
            // the way there.
            foreach (var direction in TileUtils.ALL_TILE_DIRECTIONS)
                if (Map.GetTileData(TileUtils.GetNeighbourPosition(position, direction)) is { TileConfig.canBeOccupied: true } next
                    && (actor.CanMoveBetweenElevations || Map.IsAdjacent(position, next.Position)))
                    open.Enqueue(next.Position, cost + (next.TileConfig.DoesStopMovement && stopping == MovementStoppingTilesEffects.Costly ? 3 : 1));
        }
        return costs;
    }

    public IEnumerable<GridPosition> MovementRange(ICharacter actor)
    {
        var start = Map.GetCharacterPositions(actor).Origin;
        // Obstacles on the way don't matter for other movement types, so the air distance decides.
        var costs = actor.MovementType == CharacterMoveType.Walk ? Ways(actor, MovementStoppingTilesEffects.Stop)
            : Map.BattleMapData.TileList.ToDictionary(tile => tile.Position, tile => IBattleMapManager.GetAirDistance(start, tile.Position));
        return from way in costs where way.Key != start && way.Value <= actor.CurrentMoveRange && Map.HasRoom(actor, way.Key) select way.Key;
    }

    /// <summary>
    /// A character that blocks movement stops even its own team, because teams are compared only
    /// after DoesBlockMovement.
    /// </summary>
    bool CanCross(ICharacter actor, GridPosition position, MovementStoppingTilesEffects stopping) =>
        !(stopping == MovementStoppingTilesEffects.Stop && Map.GetTileData(position)!.TileConfig.DoesStopMovement)
        && (Map.GetCharacterOnTile(position) is not { } other || other == actor
            || !other.DoesBlockMovement && (actor.CanMoveThroughEnemies || battle.BattleState.IsSameTeam(actor, other)));

    bool Sees(ICharacter actor, GridPosition from, GridPosition to)
    {
        if (actor.DoesIgnoreLineOfSight) return true;
        var height = Math.Max(Map.GetTileData(from)!.Elevation, Map.GetTileData(to)!.Elevation);
        var steps = Math.Max(Math.Abs(to.X - from.X), Math.Abs(to.Y - from.Y));
        // Both end tiles are left out, so neighbours have nothing between them. From (0,0) to
        // (4,2), the shares .25, .5 and .75 give (1,0), (2,1) and (3,2), because MathF.Round takes
        // halves to the even number.
        var line = Enumerable.Range(0, steps).Skip(1).Select(step => (float)step / steps)
            .Select(share => new GridPosition((int)MathF.Round(from.X + (to.X - from.X) * share), (int)MathF.Round(from.Y + (to.Y - from.Y) * share)));
        // A point without a tile blocks the view too, as the pattern doesn't match null.
        return line.All(point =>
            Map.GetCharacterOnTile(point)?.DoesBlockLineOfSight != true && Map.GetTileData(point) is { TileConfig.doesBlockSight: false } tile && tile.Elevation <= height);
    }
}
