using Game.Characters.Definitions;
using Game.Players;

namespace Game.Heroes.Book;

/// A page of the book of heroes. knownHeroData is null if the player hasn't met the character yet.
public sealed record BookOfHeroesCharacterData(CharacterBaseData characterBaseData, KnownHeroData? knownHeroData)
{
    public bool IsKnown => knownHeroData is not null;
    public bool HasReward => knownHeroData is { wasRevealed: false };
}
