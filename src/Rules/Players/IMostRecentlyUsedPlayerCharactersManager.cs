using Game.Characters;

namespace Game.Players;

/// Remembers the heroes with whom the player fought last.
public interface IMostRecentlyUsedPlayerCharactersManager
{
    void UseCharacter(ICharacter character);

    /// The last one comes first.
    IReadOnlyList<ICharacter> GetMostUsedCharacters();
    void RemoveCharacter(ICharacter character);
}
