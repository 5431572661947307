/*
 * Answers a RateUsPopupRequestedSignal by showing the rating scene; the signal's content isn't
 * read, and the payload is empty.
 */
using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.AppRating;

public sealed class AskForAppRatingPopupUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<AskForRatingPopup, VoidPayload>(deps, AskForRatingScene.Name), IRoute<RateUsPopupRequestedSignal>
{
    public Task Open(RateUsPopupRequestedSignal signal) => Show(default);
}
