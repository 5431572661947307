using Game.Characters.Definitions;

namespace Game.Profiles;

/// Manages the player's avatar: the hero whose portrait other players see.
public interface IPlayerAvatarSelectionManager
{
    event Action? OnSelectedCharacterChanged;
    event Action? OnNewCharactersUpdated;

    /// The heroes that the player has ever owned and that can be used as avatars.
    IReadOnlyList<int> AvailableCharacterIds { get; }

    /// The heroes available as avatars that the player hasn't seen in the selection yet.
    IReadOnlyList<int> NewCharacterIds { get; }

    bool IsCharacterAllowed(CharacterBaseData characterData);
    CharacterBaseData GetSelectedCharacterData();
    void UpdateSelectedCharacter(int characterId);
    void SyncAvatarToBackend();
    void ClearNewCharacterIds();
    void RemoveNewCharacterId(int selectId);
}
