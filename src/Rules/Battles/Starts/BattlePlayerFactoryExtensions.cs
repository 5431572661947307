using Game.Characters;
using Game.Players;

namespace Game.Battles.Starts;

static class BattlePlayerFactoryExtensions
{
    /// Creates a player with these characters only. Characters that join later get ids that the original player doesn't use.
    public static Player CreateForBattle(this IPlayerFactory players, IEnumerable<ICharacter> party, IPlayer original) =>
        players.Create(party, original.AllCharacters.Concat(original.AllDragons).Select(character => character.SerialId).DefaultIfEmpty().Max() + 1, original);
}
