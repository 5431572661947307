using Game.Campaign;
using Game.Characters;
using Game.Players;
using Game.Saves;
using Infrastructure.Logging;
using Infrastructure.Signals;

namespace Game.PartySelection;

/// Removes a character from the building to which it is assigned, or from the arena defence.
public sealed class CharacterAssignmentRemover(ILocalPlayerProvider players,
    IPlayerAssignmentManager assignments, ISaveGameService saves, IProjectContextSignalBus signals)
{
    /// True if the character is the last defender in the arena, who can't be removed.
    public bool IsLastDefender(ICharacter character)
        => !character.IsDragon && players.Player.GetCharactersByStatus(CharacterWorldStatus.RuzOriArena).All(hero => hero == character);

    /// Removes the character from a building. The building is notified and updates the character's state.
    public void FromStructure(ICharacter character, string structureId)
    {
        using var transaction = saves.BeginTransaction();
        var key = PermanentPartyKeys.STRUCTURE_PREFIX + structureId;
        Leave(character, key);
        SafeInvoker.Run(() => signals.TryFire(new PartyPersistedSignal(key)));                // listeners change saved data
    }

    public void FromArena(ICharacter character)
    {
        using var transaction = saves.BeginTransaction();
        character.Status = CharacterWorldStatus.Reserves;
        Leave(character, PermanentPartyKeys.ARENA_DEFENCE);
        assignments.UpdateAssignmentStatusIfNeeded(CharacterWorldStatus.RuzOriArena, shouldUpdateImmediately: true);
    }

    /// Removes the character from the party that is saved under this key. The others move up.
    void Leave(ICharacter character, string key)
    {
        if (character.IsDragon) players.Player.data.DragonAssignmentPerKey.Remove(key);
        else if (players.Player.data.GetSagaProgressData(SagaDifficulty.Normal).keyToSagaMapPartySerialIdsList.Find(party => party.Key == key) is { } party)
        {
            var others = party.Assignments.Where(assignment => assignment.serialId != character.SerialId).OrderBy(assignment => assignment.position);
            party.Assignments = [.. others.Select((assignment, position) => assignment with { position = position })];
        }
    }
}
