/*
 * Registers the book's page catalogue and its tracker of new pages.
 */
using Infrastructure.Wiring;

namespace Game.Heroes.Book;

sealed class BookInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<BookOfHeroes>();
        services.BindAll<BookOfHeroesKnownDataHelper>();
    }
}
