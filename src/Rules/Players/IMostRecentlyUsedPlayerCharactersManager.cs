using Game.Characters;

namespace Game.Players;

public interface IMostRecentlyUsedPlayerCharactersManager
{
    void UseCharacter(ICharacter character);

    /// The player's heroes, the most recently used first.
    IReadOnlyList<ICharacter> GetMostUsedCharacters();
    void RemoveCharacter(ICharacter character);
}
