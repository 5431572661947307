using Game.Characters;
using Game.Players;

namespace Game.Battles.Starts;

static class BattlePlayers
{
    /// Stands in for the player with these characters only; whoever joins it gets a number that nobody at home has.
    public static Player CreateForBattle(this IPlayerFactory players, IEnumerable<ICharacter> party, IPlayer original) =>
        players.Create(party, original.AllCharacters.Concat(original.AllDragons).Select(character => character.SerialId).DefaultIfEmpty().Max() + 1, original);
}
