using Game.Characters;
using Game.Players;
using Game.Stages;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;

namespace Game.PartySelection;

/// Turns saved parties into heroes and back. Whoever is gone or not allowed is left out; a list for the result is emptied first.
public static partial class PartyQuery
{
    /// Whether the hero stands in the saved party of any battle.
    public static bool IsInParty(this IPlayer player, ICharacter hero) => player.data.sagaProgressDatas.Any(saga => saga.IsInParty(hero.SerialId));

    /// With adjustPositions, the heroes take their saved places, and whoever has no proper one stays behind.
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
                var desired = string.Join(",", characterIdsDesired!.Select(place => $"id: {place.serialId}, position: {place.position}"));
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

    /// Finds the player's own heroes for these copies.
    public static void SelectPartyBySerialIdsFromCharacters(IReadOnlyList<ICharacter> allCharacters, IReadOnlyList<ICharacter>? characterIdsDesired, List<ICharacter> result)
        => SelectPartyBySerialIds(allCharacters, characterIdsDesired?.ToAssignments(byPosition: true), result);

    /// In the order of their places, which they take.
    public static void SelectPartyByAssignments(
        IReadOnlyList<ICharacter> allCharacters, IReadOnlyList<CharacterAssignment>? assignments, List<ICharacter> result, IReadOnlyList<BattleRule>? rules = null)
    {
        result.Clear();
        foreach (var (serialId, position) in (assignments ?? []).OrderBy(place => place.position))
            if (allCharacters.FindBySerialId(serialId) is { } character && Satisfies(character, rules) && !result.Contains(character))
            {
                character.Position = position;
                result.Add(character);
            }
    }

    /// A saved place stays taken even where its hero is gone.
    public static void AddMissingCharactersToAssignment(IReadOnlyList<ICharacter> allCharacters, IReadOnlyList<CharacterAssignment> assignments,
        List<ICharacter> result, IReadOnlyList<BattleRule>? rules, int partySize)
    {
        var vacancies = Enumerable.Range(0, partySize).Except(assignments.Select(place => place.position));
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

    public static void SelectPartyAssignments(IEnumerable<ICharacter> characters, List<CharacterAssignment> result, Func<ICharacter, int>? modifyPosition = null)
    {
        result.Clear();
        foreach (var character in characters) result.Add(new(character.SerialId, modifyPosition?.Invoke(character) ?? character.Position));
    }

    /// Who stands in another's place takes the first that is free.
    public static void NormalizePartyPositions(IReadOnlyList<ICharacter>? characters, int availableSlots)
    {
        HashSet<int> taken = [];
        foreach (var character in (characters ?? []).Take(availableSlots))
            if (!taken.Add(character.Position % availableSlots)) character.Position = Enumerable.Range(0, availableSlots).First(taken.Add);
    }

    /// Saved places count before those that the others happen to have.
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
        position = (assignments ?? []).Where(place => place.serialId == serialId).Select(place => place.position)
            .FirstOrDefault(saved => saved >= 0 && saved < availableSlots, -1);
        return position >= 0;
    }

    /// In the order of the assignments; the others keep theirs.
    public static void MoveCharactersToBeginning(List<ICharacter> characters, IReadOnlyList<CharacterAssignment>? serialIdsToMove)
    {
        foreach (var place in (serialIdsToMove ?? []).Reverse())
            if (characters.FindBySerialId(place.serialId) is { } character && characters.Remove(character)) characters.Insert(0, character);
    }

    static bool Satisfies(ICharacter character, IReadOnlyList<BattleRule>? rules) => rules?.DoesCharacterSatisfy(character) != false;
}
