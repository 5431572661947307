using Game.Battles.Flow;
using Game.Battles.Map;
using Game.Battles.States;
using Game.Characters;
using Infrastructure.Enums;

namespace Game.Battles.Conditions;

/// A team relative to a character.
public enum ConditionCharacterTeam { Ally, Enemy, Any, Self }

public static class ConditionCharacterTeamExtensions
{
    extension(ConditionCharacterTeam team)
    {
        /// True if `other` belongs to this team, as seen by `character`. The character himself only belongs to the team Self, neither to his allies nor to
        /// Any.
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

        /// The number of characters in this team. Here the character counts as his own ally.
        public int CountOnField(ICharacter character, IBattleState battleState) => team switch
        {
            ConditionCharacterTeam.Self => 1,
            ConditionCharacterTeam.Any => battleState.FriendlyActingCharacters.Length + battleState.EnemyActingCharacters.Length,
            _ => battleState.GetCharacterActingTeam(character, team == ConditionCharacterTeam.Enemy).Length,
        };

        /// The number of tiles next to the character that are occupied by this team. Large characters can count several times.
        public int CountAdjacent(ICharacter character, BattleEngineUtils utils)
        {
            var (map, count) = (utils.BattleMapManager, 0);
            foreach (var tile in map.GetNeighbours(character))
                if (map.GetCharacterOnTile(map.Area.PositionOf(tile)) is { } other && team.DoCharactersFit(utils.BattleState, character, other)) count++;
            return count;
        }
    }

    /// The tiles that can be reached in one step, not diagonally, from those on which the character stands. Includes occupied ones.
    public static TileSet GetNeighbours(this IBattleMapManager map, ICharacter character)
    {
        var own = map.TilesOf(map.GetCharacterPositions(character));
        var near = new TileSet();
        foreach (var tile in own) near |= map.Area.ReachableNeighbours(tile);
        return near & ~own;
    }
}
