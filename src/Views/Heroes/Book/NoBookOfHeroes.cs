/*
 * Serves both book interfaces where no book exists: nothing is uncollected, subscriptions to the
 * event are dropped, and ShowBook completes at once.
 */
namespace Game.Heroes.Book;

public sealed class NoBookOfHeroes : IBookOfHeroesScreenUIController, IBookOfHeroesKnownDataHelper
{
    public event Action? OnUncollectedHeroesChanged { add { } remove { } }

    public bool HasUncollectedBosses => false;
    public bool HasUncollectedHeroes() => false;
    public Task ShowBook() => Task.CompletedTask;
}
