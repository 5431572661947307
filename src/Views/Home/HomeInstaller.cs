/*
 * Registers a factory that builds ScenesPreloader from a list of four screen controllers; they are
 * resolved from the container inside the factory lambda rather than in Install itself, and their
 * order in the list sets their priority.
 */
using Game.Campaign;
using Game.Heroes;
using Game.Installers;
using Game.Screens.Tooltips;
using Game.Shell;
using Game.Shell.Loading;
using Game.Shop;
using Infrastructure.Wiring;

namespace Game.Home;

sealed class HomeInstaller : KingdomInstaller
{
    public override void Install(Container services) => services.BindMethod(made => made.Create<ScenesPreloader>(MostUsedScreens(made)));

    /// Where room is short, the first ones get it.
    static List<IPreloadableScreen> MostUsedScreens(Container services) =>
    [
        services.Get<ShopScreenUIController>(),
        services.Get<InfoTooltipUIController>(),
        services.Get<CampaignSceneUIController>(),
        services.Get<HeroCardUIController>(),
    ];
}
