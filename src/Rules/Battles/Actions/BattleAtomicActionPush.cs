/*
 * Finds the tile to which a target is driven, by extending the line from the actor through the
 * target. The base class treats null as a target that can't be moved.
 */
using Game.Battles.Atomics;
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Characters;
using Infrastructure.Content;

namespace Game.Battles.Actions;

/// Pushes the targets away from the actor, up to the first obstacle.
public sealed class BattleAtomicActionPush : BattleAtomicActionMoveTargetBase
{
    [AllowedRange(1, 12)] public int distance { get; init; } = 1;

    protected override ConditionActionPushOrPull ActionType => ConditionActionPushOrPull.Push;

    protected override GridPosition? GetMoveTargetPosition(CharacterAbilityExecutionDTO dto, ICharacter target)
    {
        var map = dto.Utils.BattleMapManager;
        var (actorOrigin, targetOrigin) = (map.GetCharacterPositions(dto.Character).Origin, map.GetCharacterPositions(target).Origin);
        GridPosition? farthest = null;
        // Each step must have room before the next is tried. With a distance of 3 and the second
        // step blocked, the target moves one tile. With the first blocked, the result is null.
        for (var steps = 1; steps <= distance; steps++)
        {
            if (IBattleMapManager.GetNextPointInWalkingPath(actorOrigin, targetOrigin, steps) is not { } next || !map.HasRoom(target, next)) break;
            farthest = next;
        }
        return farthest;
    }
}
