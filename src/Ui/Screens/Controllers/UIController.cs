using Game.Screens.Routing;
using Infrastructure.Wiring;

namespace Game.Screens.Controllers;

/// A controller for screens without special behaviour. Created by BindScreen. Subclasses only provide shorter names.
public class UIController<T, TPayload>(UIControllerInjectedDependencies deps, string sceneName) : AbstractUIController<T, TPayload>(deps, sceneName)
    where T : PresentableScreen, IUIControllerView<TPayload>;

public static class ScreenBindingExtensions
{
    extension(Container services)
    {
        /// Registers a screen. It can be opened by IUIController with its payload type, or by UIController with its view type if several screens have the
        /// same payload type.
        public Binding BindScreen<T, TPayload>(string sceneName) where T : PresentableScreen, IUIControllerView<TPayload>
            => services.BindAll<UIController<T, TPayload>>().WithArguments(sceneName);

        /// Registers a screen that also opens when TSignal is fired.
        public void BindScreen<T, TPayload, TSignal>(string sceneName, Func<TSignal, TPayload> toPayload)
            where T : PresentableScreen, IUIControllerView<TPayload>
        {
            services.BindScreen<T, TPayload>(sceneName);
            services.Bind<IRoute, ScreenRoute<T, TPayload, TSignal>>().WithArguments(toPayload);
        }
    }
}

sealed class ScreenRoute<T, TPayload, TSignal>(UIController<T, TPayload> screen, Func<TSignal, TPayload> toPayload) : IRoute<TSignal>
    where T : PresentableScreen, IUIControllerView<TPayload>
{
    public Task Open(TSignal signal) => screen.Show(toPayload(signal));
}
