using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.GetMore;

public sealed class ExchangePotionsUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<ExchangePotionsView, IExchangeMixerItem>(deps), IRoute<ExchangeMixerRequestedSignal>
{
    public override string SceneName => ExchangePotionsScene.Name;

    public Task Open(ExchangeMixerRequestedSignal signal) => Show(signal.Item);
}
