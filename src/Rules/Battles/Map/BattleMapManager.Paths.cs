/*
 * Finds paths and the sets of tiles that a character can cross or stand on. GetMovementPath is the
 * core: it handles flying, walking within the current area and walking between waves.
 * GetShortestPathToTarget calls it for the tiles around a target and keeps the shortest result.
 * The methods that fill a list clear it first or, like FindPathBetweenWaves, rely on their caller
 * to do so. Two buffers are reused between calls, so a search must be finished before the next one
 * begins.
 */
using Game.Characters;

namespace Game.Battles.Map;

public sealed partial class BattleMapManager
{
    /// <summary>
    /// Overwritten by each walking search in GetMovementPath, so its distances hold just until the
    /// next one.
    /// </summary>
    readonly DistanceField distanceField = new();
    readonly List<GridPosition> partialPath = [];

    /// <summary>
    /// Returns the length of the path, or null if there is none. Pass null as path to get the
    /// length alone.
    /// </summary>
    public int? GetMovementPath(ICharacter actor, GridPosition start, GridPosition end, CharacterMoveType moveType, bool ignoreOccupiedGoal,
        MovementStoppingTilesEffects stoppingTiles, bool allowMoveThroughEnemies, List<GridPosition>? path)
    {
        path?.Clear();
        var isFree = ignoreOccupiedGoal || CanTileBeOccupied(end) || GetCharacterOnTile(end) == actor;
        if (moveType != CharacterMoveType.Walk)
        {
            // A character who doesn't walk gets the goal as his whole path, whatever the distance:
            // at an air distance of 3 the result is 4, but the list has one entry.
            if (isFree) path?.Add(end);
            return isFree ? IBattleMapManager.GetAirDistance(start, end) + 1 : null;
        }
        // Between waves the length comes from the list itself, so without a list the result is
        // null.
        if (ShouldIgnoreMapBounds) return path == null ? null : FindPathBetweenWaves(start, end, path);
        // ignoreOccupiedGoal waives the check for characters, but the goal must still be a tile
        // that can be occupied.
        if (!isFree || GetTileData(start) == null || GetTileData(end) is not { TileConfig.canBeOccupied: true }) return null;

        // Floods from the goal, not from the start, so that the path can then be read off by
        // following the distances from the start.
        distanceField.Flood(Area, Area.NumberOf(end), PassableFor(actor, allowMoveThroughEnemies), actor.CanMoveBetweenElevations,
            stoppingTiles, Area.NumberOf(start));
        var distance = distanceField[Area.NumberOf(start)];
        if (distance == DistanceField.Unreachable) return null;
        if (path != null) distanceField.FollowFrom(Area.NumberOf(start), path);
        return distance;
    }

    /// <summary>
    /// The path ends on a tile of the target itself, but the returned length covers just the way to
    /// the tile beside it.
    /// </summary>
    public int? GetShortestPathToTarget(ICharacter actor, ICharacter target, List<GridPosition> path, GridPosition? actorActingPosition)
    {
        path.Clear();
        var start = actorActingPosition ?? GetCharacterPositions(actor).Origin;
        int? best = null;
        foreach (var goal in GetCharacterPositions(target).Positions)
            foreach (var direction in TileUtils.ALL_TILE_DIRECTIONS)
            {
                var beside = TileUtils.GetNeighbourPosition(goal, direction);
                // The target's tile must connect in this direction, and the tile beside it must
                // exist and hold nobody but the actor.
                if (GetTileData(goal)?.TileConfig.CanConnect(direction) != true || GetTileData(beside) == null
                    || GetCharacterOnTile(beside) is { } other && other != actor) continue;

                partialPath.Clear();
                // An actor already beside the target needs no steps: the length is 1 and the path
                // is just the target's tile.
                var length = beside == start ? 1
                    : GetMovementPath(actor, start, beside, actor.MovementType, true, MovementStoppingTilesEffects.Costly, false, partialPath);
                // Comparing null with >= gives false, so a missing path needs its own check. On
                // equal lengths the earlier one stays.
                if (length >= (best ?? int.MaxValue) || length == null) continue;
                best = length;
                path.Clear();
                path.AddRange(partialPath);
                path.Add(goal);
            }
        return best;
    }

    public void GetMovementRange(ICharacter actor, List<GridPosition> result)
    {
        result.Clear();
        if (GetTileData(GetCharacterPositions(actor).Origin) == null) return;
        var range = new MovementRange();
        range.Explore(this, actor);
        foreach (var tile in range.Tiles) result.Add(Area.PositionOf(tile));
    }

    public void GetWalkingPathBetweenPoints(GridPosition start, GridPosition end, List<GridPosition> result)
    {
        result.Clear();
        result.Add(start);
        var (width, height) = (Math.Abs(end.X - start.X), Math.Abs(end.Y - start.Y));
        for (var (x, y) = (0, 0); x < width || y < height;)
        {
            // Steps along the axis whose next tile border the straight line crosses first,
            // compared without division. For width 2 and height 1: 1 < 2 steps in x, 3 < 2 fails
            // and steps in y, 3 < 6 steps in x. Ties go to y.
            if ((1 + 2 * x) * height < (1 + 2 * y) * width) x++;
            else y++;
            result.Add(new(start.X + x * Math.Sign(end.X - start.X), start.Y + y * Math.Sign(end.Y - start.Y)));
        }
    }

    public TileSet PassableFor(ICharacter actor, bool allowMoveThroughEnemies = false)
    {
        var canCrossEnemies = allowMoveThroughEnemies || actor.CanMoveThroughEnemies;
        var blocked = default(TileSet);
        // The actor's own tiles stay passable. DoesBlockMovement stops even teammates and those
        // who can cross enemies.
        foreach (var tile in Occupied)
            if (occupants[tile]! is var other && other != actor
                && (other.DoesBlockMovement || !canCrossEnemies && !battle.BattleState.IsSameTeam(actor, other)))
                blocked |= TileSet.Of(tile);
        return Area.Occupiable & ~blocked;
    }

    public TileSet Free => Area.Occupiable & ~Occupied;

    public TileSet FreeFor(ICharacter actor)
    {
        // A large character needs room for all his tiles, so each position is tested separately.
        if (!actor.IsBigCharacter) return Free;
        var free = default(TileSet);
        foreach (var tile in Area.Occupiable) if (HasRoom(actor, Area.PositionOf(tile))) free |= TileSet.Of(tile);
        return free;
    }

    /// Finds the path between the areas of two waves, where no characters are in the way. Returns its length, or null if there is no path.
    int? FindPathBetweenWaves(GridPosition start, GridPosition end, List<GridPosition> path)
    {
        // Maps a tile to the next one towards the end. The search runs backwards from the end, and
        // the map also serves as the record of visited tiles.
        var next = new Dictionary<GridPosition, GridPosition>();
        var queue = new Queue<GridPosition>([end]);
        while (queue.TryDequeue(out var position) && position != start)
            foreach (var direction in TileUtils.ALL_TILE_DIRECTIONS)
            {
                var before = TileUtils.GetNeighbourPosition(position, direction);
                // The end never gets a successor, which is what stops the loop below.
                if (before != end && GetTileData(before) is { } tile && tile.TileConfig.CanConnect(direction.Opposite()) && next.TryAdd(before, position))
                    queue.Enqueue(before);
            }

        // The path leaves out the start and includes the end. If both are the same, it is empty
        // and the result is null.
        for (var position = start; next.TryGetValue(position, out position);) path.Add(position);
        return path.Count > 0 ? path.Count : null;
    }
}
