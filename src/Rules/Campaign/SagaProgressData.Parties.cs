using Game.Characters;
using Game.PartySelection;
using Game.Players;

namespace Game.Campaign;

/// The part with the parties that the player has chosen, each saved under a key such as that of a land of the campaign. They are part of the saved progress
/// itself, so they always belong to its player.
public partial class SagaProgressData
{
    /// Adds the heroes of the party that is saved under this key to `result`, except for those whom the player no longer has. If no party is saved, adds the
    /// player's strongest heroes, provided withAssignDefault is set.
    public void GetParty(string key, IReadOnlyList<ICharacter> localPlayerAllCharacters, List<ICharacter> result, bool withAssignDefault,
        CharacterWorldStatus? requiredStatus = null, bool adjustPositions = false)
    {
        if (Stored(key) is [_, ..] assignments)
        {
            foreach (var assignment in assignments)
            {
                var hero = localPlayerAllCharacters.FirstOrDefault(hero => hero.SerialId == assignment.serialId);
                if (hero == null || (requiredStatus != null && hero.Status != requiredStatus)) continue;
                if (adjustPositions) hero.Position = assignment.position;
                result.Add(hero);
            }
        }
        else if (withAssignDefault) result.AddRange(localPlayerAllCharacters.OrderByDescending(hero => hero.Power).Take(IPlayer.PARTY_MAX_SIZE - result.Count));
    }

    public void SetParty(string key, IReadOnlyList<ICharacter> localPlayerAllCharacters, IReadOnlyList<ICharacter>? sagaParty) => PersistParty(key,
        from hero in sagaParty ?? []
        where localPlayerAllCharacters.Any(own => own.SerialId == hero.SerialId)
        select new CharacterAssignment(hero.SerialId, hero.Position), localPlayerAllCharacters);

    public void PersistParty(string key, IEnumerable<CharacterAssignment> assignments, IReadOnlyList<ICharacter> localPlayerAllCharacters)
    {
        var party = keyToSagaMapPartySerialIdsList.Find(party => party.Key == key);
        if (party == null) keyToSagaMapPartySerialIdsList.Add(party = new() { Key = key });
        party.Assignments = [.. assignments];
        party.Assignments.FixAssignmentsIfNeeded();
        party.NewestHero = localPlayerAllCharacters.Select(hero => hero.SerialId).DefaultIfEmpty().Max();
    }

    public IEnumerable<ICharacter> NewcomersTo(string key, IReadOnlyList<ICharacter> localPlayerAllCharacters)
    {
        var newest = keyToSagaMapPartySerialIdsList.Find(party => party.Key == key) is { Assignments.Count: > 0 } party ? party.NewestHero : 0;
        return localPlayerAllCharacters.Where(hero => hero.SerialId > newest);
    }

    public void GetPartyAssignments(string key, List<CharacterAssignment> result)
    {
        result.Clear();
        result.AddRange(Stored(key) ?? []);
    }

    /// True if the hero is in any saved battle party. Heroes who work in buildings don't count.
    public bool IsInParty(int serialId) => keyToSagaMapPartySerialIdsList.Any(party =>
        PlayerPartyKeyProvider.TryExtractStructureFromPartyKey(party.Key) is null && party.Assignments.Exists(assignment => assignment.serialId == serialId));

    List<CharacterAssignment>? Stored(string key)
    {
        var assignments = keyToSagaMapPartySerialIdsList.Find(party => party.Key == key)?.Assignments;
        assignments?.FixAssignmentsIfNeeded();
        return assignments;
    }
}
