using Game.Characters;

namespace Game.Battles.Map;

public partial interface IBattleMapManager
{
    /// The number of steps without obstacles.
    static int GetAirDistance(GridPosition a, GridPosition b) => Math.Abs(a.X - b.X) + Math.Abs(a.Y - b.Y);

    /// What the way costs; null when there is none. The path, if one is wanted, leaves the start out.
    int? GetMovementPath(ICharacter actor, GridPosition start, GridPosition end, CharacterMoveType moveType, bool ignoreOccupiedGoal,
        MovementStoppingTilesEffects stoppingTiles, bool allowMoveThroughEnemies = false, List<GridPosition>? path = null);

    /// The best way to a free tile beside the target, followed by the target's tile; null when there is none.
    int? GetShortestPathToTarget(ICharacter actor, ICharacter target, List<GridPosition> path, GridPosition? actorActingPosition = null);

    /// The tiles to which a character can go in one move; for those who walk, nearest first.
    void GetMovementRange(ICharacter actor, List<GridPosition> result);

    /// From tile to neighbouring tile in a straight line, both ends included.
    void GetWalkingPathBetweenPoints(GridPosition start, GridPosition end, List<GridPosition> result);

    /// The tile so many steps beyond the end of a line.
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
