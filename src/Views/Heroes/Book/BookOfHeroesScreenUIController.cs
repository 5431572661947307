/*
 * Opens the book of heroes with an empty payload, so it begins at the start page.
 */
using Game.Screens.Controllers;

namespace Game.Heroes.Book;

public sealed class BookOfHeroesScreenUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<BookOfHeroesScreenContainerView, VoidPayload>(deps, BookOfHeroesScene.Name), IBookOfHeroesScreenUIController
{
    public Task ShowBook() => Show(new());
}
