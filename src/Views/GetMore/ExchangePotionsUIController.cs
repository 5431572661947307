/*
 * Opens the exchange dialog when an item merge is requested, with the signal's item as the
 * payload.
 */
using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.GetMore;

public sealed class ExchangePotionsUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<ExchangePotionsView, IExchangeMixerItem>(deps, ExchangePotionsScene.Name), IRoute<ItemMergeRequestedSignal>
{
    public Task Open(ItemMergeRequestedSignal signal) => Show(signal.Item);
}
