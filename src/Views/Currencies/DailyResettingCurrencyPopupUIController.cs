/*
 * Opens the popup for a battle currency that is refilled daily. A signal names the currency, and
 * `ViewModelOf` finds the view model registered for it. `Serves` tells whether there is one, and
 * `Open` relies on that answer. A further currency needs its own view model bound in the
 * installer.
 */
using Game.Battles.Costs;
using Game.Installers;
using Game.Screens.Controllers;
using Game.Screens.Routing;
using Infrastructure.Wiring;

namespace Game.Currencies;

public sealed class DailyResettingCurrencyPopupUIController(UIControllerInjectedDependencies deps,
    IReadOnlyList<IDailyResettingBattleCurrencyPopupViewModel> currencies)
    : AbstractUIController<DailyResettingCurrencyPopupView, IDailyResettingBattleCurrencyPopupViewModel>(deps, DailyResettingCurrencyPopupScene.Name),
    IRoute<DailyResettingCurrencyPopupViewRequestedSignal>
{
    public bool Serves(DailyResettingCurrencyPopupViewRequestedSignal signal) => ViewModelOf(signal) is not null;

    /// <summary>
    /// Requires that `Serves` was true for the signal. The view model is also passed as the state,
    /// which is the type that the view's `LoadState` expects.
    /// </summary>
    public Task Open(DailyResettingCurrencyPopupViewRequestedSignal signal) => Show(ViewModelOf(signal)!, state: ViewModelOf(signal));

    /// <summary>
    /// The first match wins if two view models have the same currency, and null means that none has
    /// it.
    /// </summary>
    IDailyResettingBattleCurrencyPopupViewModel? ViewModelOf(DailyResettingCurrencyPopupViewRequestedSignal signal)
        => currencies.FirstOrDefault(viewModel => viewModel.BattleCurrency == signal.CurrencyType);
}

sealed class DailyCurrenciesInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.Bind<IDailyResettingBattleCurrencyPopupViewModel, SeasonalCurrencyPopupViewModel>();
        services.BindAll<DailyResettingCurrencyPopupUIController>();
    }
}
