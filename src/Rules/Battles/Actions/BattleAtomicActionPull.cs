/*
 * Finds the tile to which a target is dragged along the walking path between the actor and the
 * target. The base class uses the result both to accept the target and to move it.
 */
using Game.Battles.Atomics;
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Characters;

namespace Game.Battles.Actions;

/// Pulls the targets towards the actor.
public sealed class BattleAtomicActionPull : BattleAtomicActionMoveTargetBase
{
    public bool shouldIgnoreObstacles { get; init; }

    protected override ConditionActionPushOrPull ActionType => ConditionActionPushOrPull.Pull;

    protected override GridPosition? GetMoveTargetPosition(CharacterAbilityExecutionDTO dto, ICharacter target)
    {
        var (actor, map) = (dto.Character, dto.Utils.BattleMapManager);
        if (actor == target || map.IsAdjacent(actor, target)) return null;

        map.GetWalkingPathBetweenPoints(map.GetCharacterPositions(actor).Origin, map.GetCharacterPositions(target).Origin, dto.PathBuffer);
        GridPosition? nearest = null;
        // Walks from the target towards the actor, leaving out both ends of the path. With 5
        // points it tests 3, 2 and 1. If 2 is blocked, the target stops at 3, or reaches 1 with
        // shouldIgnoreObstacles.
        for (var i = dto.PathBuffer.Count - 2; i > 0; i--)
            if (map.HasRoom(target, dto.PathBuffer[i])) nearest = dto.PathBuffer[i];
            else if (!shouldIgnoreObstacles) break;
        return nearest;
    }
}
