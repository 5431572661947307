/*
 * Registers the hex island's services in three scopes. IslandScreensInstaller covers the screens,
 * popups and list entries of the kingdom, IslandBattlesInstaller what battles need throughout the
 * game, and VazovidiSceneInstaller what belongs to the island's own scene.
 */
using Game.Battles.Costs;
using Game.Currencies;
using Game.GetMore;
using Game.HexIsland.Bosses;
using Game.HexIsland.Map;
using Game.Installers;
using Game.Screens.Controllers;
using Infrastructure.Wiring;

namespace Game.HexIsland;

sealed class IslandScreensInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<VazovidiUIController>();
        // This screen and the info popup take no data, so their signals are turned into an empty
        // payload.
        services.BindScreen<VazovidiBossesScreenView, VoidPayload, ShowVazovidiBossesScreenSignal>(VazovidiBossesScene.Name, _ => default);
        services.BindScreen<VazovidiInfoPopupView, VoidPayload, ShowIslandInfoSignal>(VazovidiInfoScene.Name, _ => default);
        services.Bind<VazovidiStageInfoViewModel.Factory>();
        services.Bind<VazovidiBossStageItemViewModel.Factory>();
        services.BindAll<VazovidiPlayModesListItemViewModel>();
        // The same interface and class are bound twice and differ only in the currency passed as
        // argument, so each currency has its own popup model.
        services.Bind<IDailyResettingBattleCurrencyPopupViewModel, VazovidiCurrencyPopupViewModel>().WithArguments(BattleCurrencyType.VazovidiMapScrolls);
        services.Bind<IDailyResettingBattleCurrencyPopupViewModel, VazovidiCurrencyPopupViewModel>().WithArguments(BattleCurrencyType.VazovidiBossKeys);
        services.Bind<IGetMoreSource, IslandGetMoreSource>();
    }
}

/// Installs the services for battles on the hex island. They are available in the whole game, since they are needed while the kingdom isn't loaded.
sealed class IslandBattlesInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<IslandResultActions>();
        services.Bind<LastSeenIslandState>();
    }
}

/// <summary>
/// The scene name passed to the base class ties the difficulty picker's model to that scene.
/// </summary>
sealed class VazovidiSceneInstaller() : SceneInstaller(VazovidiScene.Name)
{
    public override void Install(Container services) => services.BindAll<VazovidiDifficultyPickerViewModel>();
}
