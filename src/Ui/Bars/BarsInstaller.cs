/*
 * Binds the interfaces through which a CurrencyBar gets its amount text and its click routes.
 */
using Infrastructure.Wiring;

namespace Game.Bars;

sealed class BarsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<IPlayerStatTextProvider, PlayerStatTextProvider>();
        services.Bind<ITopPanelClickHandlers, TopPanelClickHandlers>();
    }
}
