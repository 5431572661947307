using Game.Screens;
using Game.Screens.Controllers;
using Infrastructure.Waiting;

namespace Game.Heroes;

public sealed class HeroCardUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<HeroCardView, HeroCardPayload>(deps), IMainTabPage
{
    public override string SceneName => HeroCardScene.Name;

    public MainTabBarButtonType Tab => MainTabBarButtonType.Heroes;

    public Task Open(object? state) => Show(Samples.Heroes, UIControllerShowMode.CloseAllScreensAndShow, state);

    public override void Initialize()
    {
        base.Initialize();
        Listen<HeroCardSignal>(Answer);
    }

    void Answer(HeroCardSignal signal) => Show(signal.Payload).Forget();
}
