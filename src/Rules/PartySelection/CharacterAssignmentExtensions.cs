using Game.Characters;
using Game.Players;

namespace Game.PartySelection;

/// Parties as they are saved.
public static class CharacterAssignmentExtensions
{
    /// In the places where the heroes stand, or one after the other.
    public static List<CharacterAssignment> ToAssignments(this IReadOnlyList<ICharacter> party, bool byPosition, CharacterWorldStatus? statusToSet = null)
    {
        if (statusToSet is { } status)
            foreach (var member in party) member.Status = status;
        return [.. party.Select((member, place) => new CharacterAssignment(member.SerialId, byPosition ? member.Position : place))];
    }

    /// Five heroes at most, each in a place of its own. Whoever stands in none, or in another's, takes the first that is free.
    public static void FixAssignmentsIfNeeded(this List<CharacterAssignment> assignments)
    {
        if (assignments.Count > IPlayer.PARTY_MAX_SIZE) assignments.RemoveRange(IPlayer.PARTY_MAX_SIZE, assignments.Count - IPlayer.PARTY_MAX_SIZE);
        var free = Enumerable.Range(0, IPlayer.PARTY_MAX_SIZE).ToList();
        var homeless = Enumerable.Range(0, assignments.Count).Where(place => !free.Remove(assignments[place].position)).ToList();
        foreach (var (place, position) in homeless.Zip(free)) assignments[place] = assignments[place] with { position = position };
    }
}
