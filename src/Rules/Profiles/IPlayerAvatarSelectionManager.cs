using Game.Characters.Definitions;

namespace Game.Profiles;

/// The hero whose face others see beside the player's name.
public interface IPlayerAvatarSelectionManager
{
    event Action? OnSelectedCharacterChanged;
    event Action? OnNewCharactersUpdated;

    /// Whoever was ever the player's, and may be an avatar.
    IReadOnlyList<int> AvailableCharacterIds { get; }

    /// Those among them whom the player hasn't looked at yet.
    IReadOnlyList<int> NewCharacterIds { get; }

    bool IsCharacterAllowed(CharacterBaseData characterData);
    CharacterBaseData GetSelectedCharacterData();
    void UpdateSelectedCharacter(int characterId);
    void SyncAvatarToBackend();
    void ClearNewCharacterIds();
    void RemoveNewCharacterId(int selectId);
}
