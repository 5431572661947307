using Game.Screens;
using Game.Screens.Controllers;
using Infrastructure.Signals;
using Infrastructure.Waiting;

namespace Game.Heroes;

public sealed class HeroCardUIController(UIControllerInjectedDependencies deps, IProjectContextSignalBus signalBus)
    : AbstractUIController<HeroCardView, HeroCardPayload>(deps), IMainTabPage
{
    public override string SceneName => HeroCardScene.Name;

    public MainTabBarButtonType Tab => MainTabBarButtonType.Heroes;

    public Task Open(object? state) => Show(Samples.Heroes, UIControllerShowMode.CloseAllScreensAndShow, state);

    public override void Initialize()
    {
        base.Initialize();
        signalBus.Subscribe<HeroCardSignal>(Answer);
    }

    public override void Dispose()
    {
        base.Dispose();
        signalBus.TryUnsubscribe<HeroCardSignal>(Answer);
    }

    void Answer(HeroCardSignal signal) => Show(signal.Payload).Forget();
}
