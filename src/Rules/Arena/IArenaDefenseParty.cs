using Game.Characters;

namespace Game.Arena;

/// The party that defends while the player is away.
public interface IArenaDefenseParty
{
    event Action? OnRefresh;

    /// The heroes who defend the player in the arena while he is away, ordered by position.
    IReadOnlyList<ICharacter> Party { get; }
    IReadOnlyDictionary<int, ICharacter> PartyByPlace { get; }
    ICharacter? Dragon { get; }
    int PartyPower { get; }
}
