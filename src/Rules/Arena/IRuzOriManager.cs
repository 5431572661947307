using Game.Characters;

namespace Game.Arena;

public partial interface IRuzOriManager
{
    /// Sends the party that others fight. False where it didn't arrive.
    Task<bool> SetDefenseParty(IReadOnlyList<ICharacter> party, ICharacter? dragon);
}
