/*
 * Answers questions about lists of heroes by scanning the list passed in on each call, with no
 * stored state. Copies of a hero are recognised by their shared BaseId, so several entries can
 * match one id. Lists are returned as new ones in the order of the input, which stays unchanged.
 */
using Game.Characters;
using Infrastructure.Logging;

namespace Game.PartySelection;

/// The part with queries about lists of heroes.
partial class PartyQuery
{
    public enum AliveConstraint { Everyone = 0, Anyone = 1, NoOne = 2 }

    /// <summary>
    /// An empty party has zero alive of zero, so it passes Everyone and NoOne but fails Anyone.
    /// </summary>
    public static bool IsAlive(IReadOnlyList<ICharacter> party, AliveConstraint constraint)
    {
        var alive = party.Count(member => member.IsAlive);
        switch (constraint)
        {
            case AliveConstraint.Everyone: return alive == party.Count;
            case AliveConstraint.Anyone: return alive > 0;
            case AliveConstraint.NoOne: return alive == 0;
            default:
                VududuzLogger.LogReportedErrorOnce($"Unhandled constraint: {constraint}", "PartyQuery.IsAlive()");
                return false;
        }
    }

    public static List<ICharacter> GetAllAliveCharacters(IReadOnlyList<ICharacter> allCharacters) => [.. allCharacters.Where(character => character.IsAlive)];

    public static List<ICharacter> GetAllDuplicateCharacters(IReadOnlyList<ICharacter> allCharacters, int characterBaseId)
        => [.. allCharacters.Where(character => character.BaseId == characterBaseId)];

    public static int CountCopies(IReadOnlyList<ICharacter> allCharacters, int characterBaseId)
        => allCharacters.Count(character => character.BaseId == characterBaseId);

    /// The copy of a hero with the highest rank. If there are several, the first one.
    public static ICharacter? GetMostRankedDuplicate(IReadOnlyList<ICharacter> characters, ICharacter character)
        => GetAllDuplicateCharacters(characters, character.BaseId).MaxBy(copy => copy.Rank);

    /// <summary>
    /// A null faction or predicate doesn't filter, because a missing predicate yields null, which
    /// isn't false. With neither, the result is the list's length.
    /// </summary>
    public static int GetCharactersCount(IReadOnlyList<ICharacter> allCharacters, CharacterFaction? faction = null, Predicate<ICharacter>? predicate = null)
        => allCharacters.Count(character => (faction is null || character.Faction == faction) && predicate?.Invoke(character) != false);

    /// <summary>
    /// Compares BaseId, so another copy of the hero counts too, but that same copy must also pass
    /// the predicate.
    /// </summary>
    public static bool DoesCharacterExistById(IReadOnlyList<ICharacter> allCharacters, ICharacter character, Predicate<ICharacter>? predicate = null)
        => allCharacters.Any(other => other.BaseId == character.BaseId && predicate?.Invoke(other) != false);
}
