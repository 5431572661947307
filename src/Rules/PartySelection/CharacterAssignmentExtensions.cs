using Game.Characters;
using Game.Players;

namespace Game.PartySelection;

/// Converts parties to the form in which they are saved, and corrects invalid positions in saved ones.
public static class CharacterAssignmentExtensions
{
    /// Converts a party to the format in which it is saved: each hero's serial id and position. The positions are either the heroes' own ones or follow the
    /// order of the list. If statusToSet is given, the heroes also get this status.
    public static List<CharacterAssignment> ToAssignments(this IReadOnlyList<ICharacter> party, bool byPosition, CharacterWorldStatus? statusToSet = null)
    {
        if (statusToSet is { } status)
            foreach (var member in party) member.Status = status;
        return [.. party.Select((member, index) => new CharacterAssignment(member.SerialId, byPosition ? member.Position : index))];
    }

    /// Corrects the heroes' positions in a saved party: at most five heroes, each with a unique position. Heroes without a valid position are moved to the
    /// first free one.
    public static void FixAssignmentsIfNeeded(this List<CharacterAssignment> assignments)
    {
        if (assignments.Count > IPlayer.PARTY_MAX_SIZE) assignments.RemoveRange(IPlayer.PARTY_MAX_SIZE, assignments.Count - IPlayer.PARTY_MAX_SIZE);
        var free = Enumerable.Range(0, IPlayer.PARTY_MAX_SIZE).ToList();
        var unplaced = Enumerable.Range(0, assignments.Count).Where(index => !free.Remove(assignments[index].position)).ToList();
        foreach (var (index, position) in unplaced.Zip(free)) assignments[index] = assignments[index] with { position = position };
    }
}
