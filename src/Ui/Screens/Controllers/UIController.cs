using Infrastructure.Wiring;

namespace Game.Screens.Controllers;

/// A controller for screens without special behaviour. Created by BindScreen. Subclasses only provide shorter names.
public class UIController<T, TPayload>(UIControllerInjectedDependencies deps, string sceneName) : AbstractUIController<T, TPayload>(deps)
    where T : PresentableScreen, IUIControllerView<TPayload>
{
    public override string SceneName => sceneName;
}

public static class ScreenBindingExtensions
{
    extension(Container services)
    {
        /// Registers a screen. It can be opened by IUIController with its payload type, or by UIController with its view type if several screens have the
        /// same payload type.
        public Binding BindScreen<T, TPayload>(string sceneName) where T : PresentableScreen, IUIControllerView<TPayload>
            => services.BindAll<UIController<T, TPayload>>().WithArguments(sceneName);
    }
}
