/*
 * Opens the hero card for each HeroCardSignal with the payload it carries, from Initialize, which
 * subscribes, until Dispose, which unsubscribes the same method.
 */
using Game.Screens.Controllers;
using Infrastructure.Signals;
using Infrastructure.Waiting;

namespace Game.Heroes;

public sealed class HeroCardUIController(UIControllerInjectedDependencies deps, IProjectContextSignalBus signalBus)
    : AbstractUIController<HeroCardView, HeroCardPayload>(deps)
{
    public override string SceneName => "HeroCardScene";

    public override void Initialize()
    {
        base.Initialize();
        signalBus.Subscribe<HeroCardSignal>(Open);
    }

    public override void Dispose()
    {
        base.Dispose();
        signalBus.TryUnsubscribe<HeroCardSignal>(Open);
    }

    /// <summary>
    /// Show isn't awaited, since a signal handler has no task to return.
    /// </summary>
    void Open(HeroCardSignal signal) => Show(signal.Payload).Forget();
}
