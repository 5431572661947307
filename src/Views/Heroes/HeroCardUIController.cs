/*
 * Opens the hero card when a HeroCardSignal arrives: Initialize registers Answer, which shows the
 * screen with the signal's payload.
 */
using Game.Screens.Controllers;
using Game.Shell;
using Infrastructure.Waiting;

namespace Game.Heroes;

public sealed class HeroCardUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<HeroCardView, HeroCardPayload>(deps), IMostUsedScreen
{
    public override string SceneName => HeroCardScene.Name;
    public int PreloadPlace => 40;

    public override void Initialize()
    {
        base.Initialize();
        Listen<HeroCardSignal>(Answer);
    }

    /// <summary>
    /// The task isn't awaited, so Answer doesn't wait for the screen to open.
    /// </summary>
    void Answer(HeroCardSignal signal) => Show(signal.Payload).Forget();
}
