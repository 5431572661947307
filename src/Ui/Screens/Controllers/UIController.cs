using Infrastructure.Wiring;

namespace Game.Screens.Controllers;

/// For a screen that only has to be opened. BindScreen makes one; a subclass is only a shorter name for those who ask for it.
public class UIController<T, TPayload>(UIControllerInjectedDependencies deps, string sceneName) : AbstractUIController<T, TPayload>(deps)
    where T : PresentableScreen, IUIControllerView<TPayload>
{
    public override string SceneName => sceneName;
}

public static class ScreenBindingExtensions
{
    extension(Container services)
    {
        /// It is opened by IUIController of its payload, or by UIController of its view if others have the same payload.
        public Binding BindScreen<T, TPayload>(string sceneName) where T : PresentableScreen, IUIControllerView<TPayload>
            => services.BindAll<UIController<T, TPayload>>().WithArguments(sceneName);
    }
}
