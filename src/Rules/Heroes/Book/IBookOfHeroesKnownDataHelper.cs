using Game.Characters;
using Game.Rewards;

namespace Game.Heroes.Book;

/// Manages the new pages of the book of heroes, and the reward for opening them.
public interface IBookOfHeroesKnownDataHelper
{
    event Action? OnUncollectedHeroesChanged;

    bool HasUncollectedBosses { get; }
    bool HasUncollectedHeroes();
    bool HasUncollectedHeroes(CharacterFaction faction);

    /// Adds pages to the book of heroes for bosses that were defeated for the first time. The caller must save the game.
    void MarkNewKnownBosses(IEnumerable<ICharacter> defeatedCharacters);
    PlayerReward GetRevealReward(ICharacter character);

    /// Opens a new page of the book of heroes and gives its reward. Null if the page isn't new.
    PlayerReward? Reveal(ICharacter character);
}
