using Game.Screens.Controllers;
using Infrastructure.Waiting;

namespace Game.AppRating;

public sealed class AskForAppRatingPopupUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<AskForRatingPopup, VoidPayload>(deps)
{
    public override string SceneName => AskForRatingScene.Name;

    public override void Initialize()
    {
        base.Initialize();
        Listen<RateUsPopupRequestedSignal>(Ask);
    }

    void Ask(RateUsPopupRequestedSignal signal) => Show(default).Forget();
}
