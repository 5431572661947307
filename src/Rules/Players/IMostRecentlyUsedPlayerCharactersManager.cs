using Game.Characters;

namespace Game.Players;

/// Remembers the player's heroes that were used most recently in battle.
public interface IMostRecentlyUsedPlayerCharactersManager
{
    void UseCharacter(ICharacter character);

    /// The player's heroes, the most recently used first.
    IReadOnlyList<ICharacter> GetMostUsedCharacters();
    void RemoveCharacter(ICharacter character);
}
