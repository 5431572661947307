using Game.Characters;
using Game.Players;
using Game.Stages;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;

namespace Game.PartySelection;

/// Converts saved parties to heroes and back. Heroes that no longer exist or aren't allowed are omitted. Result lists are cleared first.
public static partial class PartyQuery
{
    /// True if the hero is in the saved party of any battle.
    public static bool IsInParty(this IPlayer player, ICharacter hero) => player.data.sagaProgressDatas.Any(saga => saga.IsInParty(hero.SerialId));

    /// Finds heroes by their serial ids. With adjustPositions, they are moved to their saved positions, and those without a valid one are omitted.
    public static void SelectPartyBySerialIds(IReadOnlyList<ICharacter> allCharacters, IReadOnlyList<CharacterAssignment>? characterIdsDesired,
        List<ICharacter> result, CharacterWorldStatus? requiredStatus = null, bool adjustPositions = false)
    {
        result.Clear();
        foreach (var (serialId, position) in characterIdsDesired ?? [])
        {
            if (allCharacters.FindBySerialId(serialId) is not { } character || requiredStatus is { } status && character.Status != status) continue;
            if (adjustPositions)
            {
                if (!IsFree(position)) continue;
                character.Position = position;
            }
            result.Add(character);
        }

        bool IsFree(int position)
        {
            if (position is < 0 or >= IPlayer.PARTY_MAX_SIZE)
            {
                var desired = string.Join(",", characterIdsDesired!.Select(assignment => $"id: {assignment.serialId}, position: {assignment.position}"));
                BugsnagWrapper.Breadcrumb($"Desired position {position} is invalid for character. Must be between 0 and {IPlayer.PARTY_MAX_SIZE - 1}. "
                    + $"characterIdsDesired: {desired}. requiredStatus: {requiredStatus}. Skipping character");
                return false;
            }
            if (!result.Exists(member => member.Position == position)) return true;
            VududuzLogger.LogReportedErrorOnce($"Duplicate position {position} in party, unable to adjust positions properly. Skipping character",
                "PartyQuery.SelectPartyBySerialIds.duplicatePosition");
            return false;
        }
    }

    /// Finds the player's own heroes from which the desired characters were copied, by their serial ids, and writes them into `result`.
    public static void SelectPartyBySerialIdsFromCharacters(IReadOnlyList<ICharacter> allCharacters,
        IReadOnlyList<ICharacter>? characterIdsDesired, List<ICharacter> result)
        => SelectPartyBySerialIds(allCharacters, characterIdsDesired?.ToAssignments(byPosition: true), result);

    /// Fills `result` with the heroes that are assigned to a party, ordered by position, and moves them to their saved positions. Heroes that break one of
    /// the battle's `rules`, such as a required class, are left out.
    public static void SelectPartyByAssignments(
        IReadOnlyList<ICharacter> allCharacters, IReadOnlyList<CharacterAssignment>? assignments,
        List<ICharacter> result, IReadOnlyList<BattleRule>? rules = null)
    {
        result.Clear();
        foreach (var (serialId, position) in (assignments ?? []).OrderBy(assignment => assignment.position))
            if (allCharacters.FindBySerialId(serialId) is { } character && Satisfies(character, rules) && !result.Contains(character))
            {
                character.Position = position;
                result.Add(character);
            }
    }

    /// Fills the free positions of a party with other heroes that the rules allow. The positions in `assignments` stay reserved, even if their hero no longer
    /// exists.
    public static void AddMissingCharactersToAssignment(IReadOnlyList<ICharacter> allCharacters, IReadOnlyList<CharacterAssignment> assignments,
        List<ICharacter> result, IReadOnlyList<BattleRule>? rules, int partySize)
    {
        var vacancies = Enumerable.Range(0, partySize).Except(assignments.Select(assignment => assignment.position));
        var candidates = allCharacters.Except(result).Where(character => Satisfies(character, rules));
        foreach (var (character, position) in candidates.Zip(vacancies).Take(partySize - result.Count).ToArray())
        {
            character.Position = position;
            result.Add(character);
        }
    }

    public static void SelectPartyToMatchCharacterAssignments(
        IReadOnlyList<ICharacter> allCharacters, IReadOnlyList<ICharacter>? charactersToMatchSerialIdsOf, List<CharacterAssignment> result)
        => ToAssignments((charactersToMatchSerialIdsOf ?? []).Where(character => allCharacters.FindBySerialId(character.SerialId) is not null), result);

    public static void ToAssignments(IEnumerable<ICharacter> characters, List<CharacterAssignment> result) => SelectPartyAssignments(characters, result);

    public static void SelectPartyAssignments(IEnumerable<ICharacter> characters,
        List<CharacterAssignment> result, Func<ICharacter, int>? modifyPosition = null)
    {
        result.Clear();
        foreach (var character in characters) result.Add(new(character.SerialId, modifyPosition?.Invoke(character) ?? character.Position));
    }

    /// Ensures that each character has its own position. If two have the same, the second one is moved to the first free position.
    public static void NormalizePartyPositions(IReadOnlyList<ICharacter>? characters, int availableSlots)
    {
        HashSet<int> taken = [];
        foreach (var character in (characters ?? []).Take(availableSlots))
            if (!taken.Add(character.Position % availableSlots)) character.Position = Enumerable.Range(0, availableSlots).First(taken.Add);
    }

    /// Moves characters to their saved positions. Saved positions take precedence over the current positions of other characters.
    public static void ApplyAssignmentPositions(List<ICharacter>? party, IReadOnlyList<CharacterAssignment>? assignments, int availableSlots)
    {
        if (party is null || availableSlots <= 0) return;
        var front = 0;
        foreach (var member in party.ToArray())
            if (TryGetAssignedPosition(assignments, member.SerialId, availableSlots, out var position))
            {
                member.Position = position;
                party.Remove(member);
                party.Insert(front++, member);
            }
        NormalizePartyPositions(party, availableSlots);
        party.Sort((a, b) => a.Position - b.Position);
    }

    public static bool TryGetAssignedPosition(IReadOnlyList<CharacterAssignment>? assignments, int serialId, int availableSlots, out int position)
    {
        position = (assignments ?? []).Where(assignment => assignment.serialId == serialId).Select(assignment => assignment.position)
            .FirstOrDefault(saved => saved >= 0 && saved < availableSlots, -1);
        return position >= 0;
    }

    /// Moves the characters with these serial ids to the beginning of the list, in the order of the assignments. Null changes nothing.
    public static void MoveCharactersToBeginning(List<ICharacter> characters, IReadOnlyList<CharacterAssignment>? serialIdsToMove)
    {
        foreach (var assignment in (serialIdsToMove ?? []).Reverse())
            if (characters.FindBySerialId(assignment.serialId) is { } character && characters.Remove(character)) characters.Insert(0, character);
    }

    static bool Satisfies(ICharacter character, IReadOnlyList<BattleRule>? rules) => rules?.DoesCharacterSatisfy(character) != false;
}
