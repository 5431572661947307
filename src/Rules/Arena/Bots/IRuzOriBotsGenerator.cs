using Game.Characters;
using Game.Characters.Definitions;

namespace Game.Arena.Bots;

public interface IRuzOriBotsGenerator
{
    /// Creates the party of a bot that has played this many days, and the number of different heroes it has. Repeatable with the same GameRandom seed. If a
    /// faction or class has too few heroes, others fill the party.
    (int HeroCount, IReadOnlyList<ICharacter> Party, ICharacter? Dragon) GenerateEnemyPartyByDaysPlayed(RuzOriBotSelectionConfiguration botConfiguration,
        int daysPlayed, CharacterFaction? requiredFaction = null, int? maxPartySize = null, CharacterClasses? requiredClass = null);

    /// Creates a party for this player. On a later day it has the same heroes, unless rarer ones have been summoned since.
    (int HeroCount, IReadOnlyList<ICharacter> Party) GenerateParty(RuzOriBotSelectionConfiguration botConfiguration,
        int daysPlayed, int size, Predicate<CharacterBaseData>? isWanted);
}
