using Game.Screens.Controllers;
using Infrastructure.Signals;
using Infrastructure.Waiting;

namespace Game.AppRating;

public sealed class AskForAppRatingPopupUIController(UIControllerInjectedDependencies deps, IProjectContextSignalBus signals)
    : AbstractUIController<AskForRatingPopup, VoidPayload>(deps)
{
    public override string SceneName => AskForRatingScene.Name;

    public override void Initialize()
    {
        base.Initialize();
        signals.Subscribe<RateUsPopupRequestedSignal>(Ask);
    }

    public override void Dispose()
    {
        signals.TryUnsubscribe<RateUsPopupRequestedSignal>(Ask);
        base.Dispose();
    }

    void Ask(RateUsPopupRequestedSignal signal) => Show(default).Forget();
}
