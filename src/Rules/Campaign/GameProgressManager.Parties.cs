/*
 * Hands the saved parties of the local player to callers and stores their changes, all in one
 * SagaProgressData. Calls that take a key use it as it is, while those that take a prefix and a
 * preset first combine the two into a key. The methods here don't call the save service.
 */
using Game.Characters;
using Game.PartySelection;

namespace Game.Campaign;

public sealed partial class GameProgressManager
{
    SagaProgressData Parties => saga.PartySagaProgressData;

    public void GetParty(string key, List<ICharacter> result, bool withAssignDefault = false,
        CharacterWorldStatus? requiredStatus = null, bool adjustPositions = false)
    {
        // Cleared before the player is checked, so without a player the caller gets an empty list
        // and not its old contents.
        result.Clear();
        if (players.LocalPlayer is { } player) Parties.GetParty(key, player.AllCharacters, result, withAssignDefault, requiredStatus, adjustPositions);
    }

    public void SetParty(string key, IReadOnlyList<ICharacter>? party)
    {
        if (players.LocalPlayer is { } player) Parties.SetParty(key, player.AllCharacters, party);
    }

    public void PersistParty(string keyPrefix, int? partyPresetIndex, IEnumerable<CharacterAssignment> assignments) =>
        Parties.PersistParty(PlayerPartyKeyProvider.Combine(keyPrefix, partyPresetIndex), assignments, players.LocalPlayer?.AllCharacters ?? []);

    public List<ICharacter> GetNewcomers(string key) => players.LocalPlayer is { } player ? [.. Parties.NewcomersTo(key, player.AllCharacters)] : [];

    public List<CharacterAssignment> GetAssignmentsForPartyKey(string partyKeyPrefix, int? partyPresetIndex, List<CharacterAssignment>? buffer = null)
    {
        // The assignment keeps a new list in buffer, so the list that is filled is also the one
        // returned.
        Parties.GetPartyAssignments(PlayerPartyKeyProvider.Combine(partyKeyPrefix, partyPresetIndex), buffer ??= []);
        return buffer;
    }

    public List<CharacterAssignment> GetAssignmentsForPartyKeyPrefix(string partyKeyPrefix, List<CharacterAssignment>? buffer = null) =>
        GetAssignmentsForPartyKey(partyKeyPrefix, GetLastPickedPartyPreset(partyKeyPrefix), buffer);

    public void PersistPreferredPartyPreset(string partyKeyPrefix, int partyKeyPreset)
        => Parties.lastPickedPartyPresetPerFeature[partyKeyPrefix] = partyKeyPreset;

    /// <summary>
    /// 0 if no preset has been stored for this prefix.
    /// </summary>
    public int GetLastPickedPartyPreset(string partyKeyPrefix) => Parties.lastPickedPartyPresetPerFeature.GetValueOrDefault(partyKeyPrefix);
}
