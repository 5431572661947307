using Game.Characters;
using Game.Characters.Definitions;

namespace Game.Arena.Bots;

public interface IRuzOriBotsGenerator
{
    /// The party of a made-up player of this age, and how many kinds of heroes he has. The same seed of GameRandom gives the same.
    /// Where a faction or class has too few heroes, others fill the party.
    (int HeroCount, IReadOnlyList<ICharacter> Party, ICharacter? Dragon) GenerateEnemyPartyByDaysPlayed(RuzOriBotSelectionConfiguration botConfiguration,
        int daysPlayed, CharacterFaction? requiredFaction = null, int? maxPartySize = null, CharacterClasses? requiredClass = null);

    /// The same player brings the same heroes again on a later day, if no rarer ones have come since.
    (int HeroCount, IReadOnlyList<ICharacter> Party) GenerateParty(RuzOriBotSelectionConfiguration botConfiguration,
        int daysPlayed, int size, Predicate<CharacterBaseData>? isWanted);
}
