using Game.Characters;
using Game.PartySelection;

namespace Game.Campaign;

/// The saved parties, by the keys of PlayerPartyKeyProvider. None of these saves.
public partial interface IGameProgressManager
{
    void GetParty(string key, List<ICharacter> result, bool withAssignDefault = false, CharacterWorldStatus? requiredStatus = null, bool adjustPositions = false);
    void SetParty(string key, IReadOnlyList<ICharacter>? party);
    void PersistParty(string keyPrefix, int? partyPresetIndex, IEnumerable<CharacterAssignment> assignments);

    /// Fills the buffer, or a new list, and returns it.
    List<CharacterAssignment> GetAssignmentsForPartyKey(string partyKeyPrefix, int? partyPresetIndex, List<CharacterAssignment>? buffer = null);

    /// Those of the preset that was picked last.
    List<CharacterAssignment> GetAssignmentsForPartyKeyPrefix(string partyKeyPrefix, List<CharacterAssignment>? buffer = null);

    void PersistPreferredPartyPreset(string partyKeyPrefix, int partyKeyPreset);
    int GetLastPickedPartyPreset(string partyKeyPrefix);
}
