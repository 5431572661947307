using Game.Characters;
using Game.Players;

namespace Game.Battles.Starts;

static class BattlePlayerFactoryExtensions
{
    /// A player with only these characters. Whoever joins it gets a serial id that none of the original's characters has.
    public static Player CreateForBattle(this IPlayerFactory players, IEnumerable<ICharacter> party, IPlayer original) =>
        players.Create(party, original.AllCharacters.Concat(original.AllDragons).Select(character => character.SerialId).DefaultIfEmpty().Max() + 1, original);
}
