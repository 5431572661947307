using Game.Screens.Controllers;

namespace Game.Heroes.Book;

public sealed class BookOfHeroesScreenUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<BookOfHeroesScreenContainerView, VoidPayload>(deps), IBookOfHeroesScreenUIController
{
    public override string SceneName => BookOfHeroesScene.Name;

    public Task ShowBook() => Show(new());
}
