using Game.Characters.Definitions;

namespace Game.Players;

/// Remembers the types of heroes that the player has used in battles most recently, even if he no longer owns them.
public interface IMostRecentlyUsedCharactersManager
{
    void UseCharacterBaseData(CharacterBaseData baseData);

    /// The types of heroes that the player has used in battles, the most recently used first.
    IReadOnlyList<CharacterBaseData> GetMostUsedBaseDatas();
}
