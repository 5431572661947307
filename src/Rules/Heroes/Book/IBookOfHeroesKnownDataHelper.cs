using Game.Characters;
using Game.Rewards;

namespace Game.Heroes.Book;

/// The pages of the book that are newly filled, and what the first look at them brings.
public interface IBookOfHeroesKnownDataHelper
{
    event Action? OnUncollectedHeroesChanged;

    bool HasUncollectedBosses { get; }
    bool HasUncollectedHeroes();
    bool HasUncollectedHeroes(CharacterFaction faction);

    /// After a victory; saving is the caller's part.
    void MarkNewKnownBosses(IEnumerable<ICharacter> defeatedCharacters);
    PlayerReward GetRevealReward(ICharacter character);

    /// Opens the page and pays for it, once. None where there is nothing to open.
    PlayerReward? Reveal(ICharacter character);
}
