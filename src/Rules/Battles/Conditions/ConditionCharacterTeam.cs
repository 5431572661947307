using Game.Battles.Flow;
using Game.Battles.Map;
using Game.Battles.States;
using Game.Characters;
using Infrastructure.Enums;

namespace Game.Battles.Conditions;

/// Who is meant, seen by a character.
public enum ConditionCharacterTeam { Ally, Enemy, Any, Self }

public static class ConditionCharacterTeamExtensions
{
    extension(ConditionCharacterTeam team)
    {
        /// A character isn't its own ally.
        public bool DoCharactersFit(IBattleState battleState, ICharacter character, ICharacter other) => character == other
            ? team == ConditionCharacterTeam.Self
            : team switch
            {
                ConditionCharacterTeam.Ally => battleState.IsSameTeam(character, other),
                ConditionCharacterTeam.Enemy => !battleState.IsSameTeam(character, other),
                ConditionCharacterTeam.Any => true,
                ConditionCharacterTeam.Self => false,
                _ => SwitchCaseUtils.UnhandledEnumValue(team, false),
            };

        /// Here the character counts as one of its allies.
        public int CountOnField(ICharacter character, IBattleState battleState) => team switch
        {
            ConditionCharacterTeam.Self => 1,
            ConditionCharacterTeam.Any => battleState.FriendlyActingCharacters.Length + battleState.EnemyActingCharacters.Length,
            _ => battleState.GetCharacterActingTeam(character, team == ConditionCharacterTeam.Enemy).Length,
        };

        /// A big neighbour counts with each tile that touches the character.
        public int CountAdjacent(ICharacter character, BattleEngineUtils utils)
        {
            var (map, count) = (utils.BattleMapManager, 0);
            foreach (var tile in map.GetNeighbours(character))
                if (map.GetCharacterOnTile(map.Area.PositionOf(tile)) is { } other && team.DoCharactersFit(utils.BattleState, character, other)) count++;
            return count;
        }
    }

    /// The tiles beside a character.
    public static TileSet GetNeighbours(this IBattleMapManager map, ICharacter character)
    {
        var own = map.TilesOf(map.GetCharacterPositions(character));
        var near = new TileSet();
        foreach (var tile in own) near |= map.Area.Near(tile);
        return near & ~own;
    }
}
