using Game.Campaign;
using Game.Characters;
using Game.Players;
using Game.Saves;
using Infrastructure.Signals;

namespace Game.PartySelection;

/// Takes a character away from where it works.
public sealed class CharacterAssignmentRemover(ILocalPlayerProvider players,
    IPlayerAssignmentManager assignments, ISaveGameService saves, IProjectContextSignalBus signals)
{
    IPlayer Player => players.LocalPlayer ?? throw new InvalidOperationException("Heroes belong to a player, and there is none yet.");

    /// The arena is never left without a defender.
    public bool IsLastDefender(ICharacter character)
        => !character.IsDragon && Player.GetCharactersByStatus(CharacterWorldStatus.RuzOriArena).All(hero => hero == character);

    /// The kingdom hears of it, and tells the character itself.
    public void FromStructure(ICharacter character, string structureId)
    {
        using var saved = saves.BeginTransaction();
        var key = PartyKeys.STRUCTURE_PREFIX + structureId;
        Leave(character, key);
        signals.TryFire(new PartyPersistedSignal(key));
    }

    public void FromArena(ICharacter character)
    {
        using var saved = saves.BeginTransaction();
        character.Status = CharacterWorldStatus.Reserves;
        Leave(character, PartyKeys.ARENA_DEFENCE);
        assignments.UpdateAssignmentStatusIfNeeded(CharacterWorldStatus.RuzOriArena, shouldUpdateImmediately: true);
    }

    /// The others close ranks.
    void Leave(ICharacter character, string key)
    {
        if (character.IsDragon) Player.data.DragonAssignmentPerKey.Remove(key);
        else if (Player.data.GetSagaProgressData(SagaDifficulty.Normal).keyToSagaMapPartySerialIdsList.Find(party => party.Key == key) is { } party)
        {
            var others = party.Assignments.Where(place => place.serialId != character.SerialId).OrderBy(place => place.position);
            party.Assignments = [.. others.Select((place, position) => place with { position = position })];
        }
    }
}
