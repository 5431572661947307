using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.AppRating;

public sealed class AskForAppRatingPopupUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<AskForRatingPopup, VoidPayload>(deps), IRoute<RateUsPopupRequestedSignal>
{
    public override string SceneName => AskForRatingScene.Name;

    public Task Open(RateUsPopupRequestedSignal signal) => Show(default);
}
