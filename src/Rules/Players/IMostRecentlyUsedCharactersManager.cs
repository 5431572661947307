using Game.Characters.Definitions;

namespace Game.Players;

/// Remembers the kinds of heroes with whom the player fought last, also after these heroes have gone.
public interface IMostRecentlyUsedCharactersManager
{
    void UseCharacterBaseData(CharacterBaseData baseData);

    /// The last one comes first.
    IReadOnlyList<CharacterBaseData> GetMostUsedBaseDatas();
}
