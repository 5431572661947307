using Game.Battles.Map;
using Game.Characters;

namespace Game.Battles.Actions;

/// Towards the actor.
public sealed class BattleAtomicActionPull : BattleAtomicActionMoveTargetBase
{
    public bool shouldIgnoreObstacles { get; init; }

    protected override ConditionActionPushOrPull ActionType => ConditionActionPushOrPull.Pull;

    protected override GridPosition? GetMoveTargetPosition(CharacterAbilityExecutionDTO dto, ICharacter target)
    {
        var (actor, map) = (dto.Character, dto.Utils.BattleMapManager);
        if (actor == target || map.IsAdjacent(actor, target)) return null;

        var way = new List<GridPosition>();
        map.GetWalkingPathBetweenPoints(map.GetCharacterPositions(actor).Origin, map.GetCharacterPositions(target).Origin, way);
        way = way[1..^1];
        if (shouldIgnoreObstacles) return way.Exists(HasRoom) ? way.Find(HasRoom) : null;

        var nearest = way.FindLastIndex(position => !HasRoom(position)) + 1;
        return nearest < way.Count ? way[nearest] : null;

        bool HasRoom(GridPosition position) => map.HasRoom(target, position);
    }
}
