using Game.Characters;
using Game.PartySelection;

namespace Game.Campaign;

/// The part with the saved parties, by the keys of PlayerPartyKeyProvider. The caller must save the game after changes.
public partial interface IGameProgressManager
{
    void GetParty(string key, List<ICharacter> result, bool withAssignDefault = false,
        CharacterWorldStatus? requiredStatus = null, bool adjustPositions = false);
    void SetParty(string key, IReadOnlyList<ICharacter>? party);
    void PersistParty(string keyPrefix, int? partyPresetIndex, IEnumerable<CharacterAssignment> assignments);

    /// The heroes whom the player has got since he last saved the party with this key. All his heroes if no such party is saved.
    List<ICharacter> GetNewcomers(string key);

    /// The heroes and positions of a saved party. partyKeyPrefix names the game mode or building to which it belongs, partyPresetIndex one of its presets, if
    /// it has any. Fills the buffer, or a new list, and returns it.
    List<CharacterAssignment> GetAssignmentsForPartyKey(string partyKeyPrefix, int? partyPresetIndex, List<CharacterAssignment>? buffer = null);

    /// The heroes and positions of a saved party, from the preset that the player picked last. partyKeyPrefix names the game mode or building to which the
    /// party belongs. Fills the buffer, or a new list, and returns it.
    List<CharacterAssignment> GetAssignmentsForPartyKeyPrefix(string partyKeyPrefix, List<CharacterAssignment>? buffer = null);

    /// The key under which the party for a land of the campaign is saved. If no party is saved for this land, the key of the nearest earlier land that has
    /// one.
    string GetPartyKeyForLand(int episodeNumber) => Enumerable.Range(1, episodeNumber).Reverse()
        .Select(episode => PlayerPartyKeyProvider.ConstructPartyKeyForCampaign(episode, SagaDifficulty.Normal))
        .FirstOrDefault(key => GetAssignmentsForPartyKeyPrefix(key).Count > 0,
            PlayerPartyKeyProvider.ConstructPartyKeyForCampaign(episodeNumber, SagaDifficulty.Normal));

    void PersistPreferredPartyPreset(string partyKeyPrefix, int partyKeyPreset);
    int GetLastPickedPartyPreset(string partyKeyPrefix);
}
