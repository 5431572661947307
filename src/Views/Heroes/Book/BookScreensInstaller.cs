/*
 * Binds the controller of the book's screen in the service container.
 */
using Game.Installers;
using Infrastructure.Wiring;

namespace Game.Heroes.Book;

sealed class BookScreensInstaller : KingdomInstaller
{
    public override void Install(Container services) => services.BindAll<BookOfHeroesScreenUIController>();
}
