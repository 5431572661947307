using Game.Characters;
using Game.PartySelection;

namespace Game.Campaign;

/// The saved parties, by the keys of PlayerPartyKeyProvider. None of these saves.
public partial interface IGameProgressManager
{
    void GetParty(string key, List<ICharacter> result, bool withAssignDefault = false, CharacterWorldStatus? requiredStatus = null, bool adjustPositions = false);
    void SetParty(string key, IReadOnlyList<ICharacter>? party);
    void PersistParty(string keyPrefix, int? partyPresetIndex, IEnumerable<CharacterAssignment> assignments);

    /// Whoever has joined since that party was saved, or everybody where none was.
    List<ICharacter> GetNewcomers(string key);

    /// Fills the buffer, or a new list, and returns it.
    List<CharacterAssignment> GetAssignmentsForPartyKey(string partyKeyPrefix, int? partyPresetIndex, List<CharacterAssignment>? buffer = null);

    /// Those of the preset that was picked last.
    List<CharacterAssignment> GetAssignmentsForPartyKeyPrefix(string partyKeyPrefix, List<CharacterAssignment>? buffer = null);

    /// A land that is new to the party is entered by the one that came through those before it.
    string GetPartyKeyForLand(int episodeNumber) => Enumerable.Range(1, episodeNumber).Reverse()
        .Select(land => PlayerPartyKeyProvider.ConstructPartyKeyForCampaign(land, SagaDifficulty.Normal))
        .FirstOrDefault(key => GetAssignmentsForPartyKeyPrefix(key).Count > 0, PlayerPartyKeyProvider.ConstructPartyKeyForCampaign(episodeNumber, SagaDifficulty.Normal));

    void PersistPreferredPartyPreset(string partyKeyPrefix, int partyKeyPreset);
    int GetLastPickedPartyPreset(string partyKeyPrefix);
}
