using Game.Characters;
using Game.Characters.Definitions;

namespace Game.Arena.Bots;

public interface IRuzOriBotsGenerator
{
    /// Creates the party of a simulated opponent who has played this many days. HeroCount is the number of different heroes he owns. Repeatable with the same
    /// GameRandom seed. If a faction or class has too few heroes, others fill the party.
    (int HeroCount, IReadOnlyList<ICharacter> Party, ICharacter? Dragon) GenerateEnemyPartyByDaysPlayed(RuzOriBotSelectionConfiguration botConfiguration,
        int daysPlayed, CharacterFaction? requiredFaction = null, int? maxPartySize = null, CharacterClasses? requiredClass = null);

    /// Creates the party of a simulated player who has played for this number of days. With more days it has the same heroes, unless he has summoned rarer
    /// ones since. HeroCount is the number of different heroes he owns.
    (int HeroCount, IReadOnlyList<ICharacter> Party) GenerateParty(RuzOriBotSelectionConfiguration botConfiguration,
        int daysPlayed, int size, Predicate<CharacterBaseData>? isWanted);
}
