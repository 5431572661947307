using Game.Screens;
using Game.Screens.Controllers;
using Game.Shell;
using Infrastructure.Waiting;

namespace Game.Heroes;

public sealed class HeroCardUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<HeroCardView, HeroCardPayload>(deps), IMainTabPage, IMostUsedScreen
{
    public override string SceneName => HeroCardScene.Name;
    public int PreloadPlace => 40;

    public MainTabBarButtonType Tab => MainTabBarButtonType.Heroes;

    public Task Open(object? state) => Show(Samples.Heroes, UIControllerShowMode.CloseAllScreensAndShow, state);

    public override void Initialize()
    {
        base.Initialize();
        Listen<HeroCardSignal>(Answer);
    }

    void Answer(HeroCardSignal signal) => Show(signal.Payload).Forget();
}
