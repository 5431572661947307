namespace Game.Heroes.Book;

/// Whether the book has rewards for pages that were newly filled.
public interface IBookOfHeroesKnownDataHelper
{
    event Action? OnUncollectedHeroesChanged;

    bool HasUncollectedBosses { get; }
    bool HasUncollectedHeroes();
}
