using Game.Characters;

namespace Game.Battles.Map;

public partial interface IBattleMapManager
{
    /// The number of steps between two tiles, ignoring obstacles.
    static int GetAirDistance(GridPosition a, GridPosition b) => Math.Abs(a.X - b.X) + Math.Abs(a.Y - b.Y);

    /// The cost of the path between two tiles. Null if there is none. The path, if requested, doesn't include the start.
    int? GetMovementPath(ICharacter actor, GridPosition start, GridPosition end, CharacterMoveType moveType, bool ignoreOccupiedGoal,
        MovementStoppingTilesEffects stoppingTiles, bool allowMoveThroughEnemies = false, List<GridPosition>? path = null);

    /// Finds the shortest path to a free tile next to the target, and returns its cost. `path` receives its tiles, followed by the target's tile. The path
    /// begins at actorActingPosition, by default where the actor stands. Null if there is none.
    int? GetShortestPathToTarget(ICharacter actor, ICharacter target, List<GridPosition> path, GridPosition? actorActingPosition = null);

    /// The tiles that a character can reach in one move. For walkers, nearest first.
    void GetMovementRange(ICharacter actor, List<GridPosition> result);

    /// The straight path between two tiles, including both.
    void GetWalkingPathBetweenPoints(GridPosition start, GridPosition end, List<GridPosition> result);

    /// The tile this many steps beyond the end of a line.
    static GridPosition? GetNextPointInWalkingPath(GridPosition lineStart, GridPosition lineEnd, int distanceFromLine)
    {
        var (dx, dy) = (lineEnd.X - lineStart.X, lineEnd.Y - lineStart.Y);
        var length = Math.Abs(dx) + Math.Abs(dy);
        if (length == 0) return null;

        var steps = length + distanceFromLine;
        var stepsX = (int)MathF.Round((float)(Math.Abs(dx) * steps) / length);
        return new(lineStart.X + Math.Sign(dx) * stepsX, lineStart.Y + Math.Sign(dy) * (steps - stepsX));
    }
}
