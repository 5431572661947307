using Game.Characters;

namespace Game.Arena;

/// Whom others fight while the player is away.
public interface IArenaDefenseParty
{
    event Action? OnRefresh;

    /// By their places.
    IReadOnlyList<ICharacter> Party { get; }
    IReadOnlyDictionary<int, ICharacter> PartyByPlace { get; }
    ICharacter? Dragon { get; }
    int PartyPower { get; }
}
