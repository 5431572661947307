/*
 * Opens the language popup, either directly or as the route for ChooseLanguageSignal. The signal
 * carries no data, so the payload is default.
 */
using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.Languages;

public sealed class ChooseLanguageUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<ChooseLanguagePopupView, VoidPayload>(deps), IRoute<ChooseLanguageSignal>
{
    public override string SceneName => ChooseLanguageScene.Name;

    public Task Open(ChooseLanguageSignal signal) => Show(default);
}
