using Game.Battles.Costs;
using Game.Installers;
using Game.Screens.Controllers;
using Game.Screens.Routing;
using Infrastructure.Wiring;

namespace Game.Currencies;

public sealed class DailyResettingCurrencyPopupUIController(UIControllerInjectedDependencies deps, IReadOnlyList<IDailyCurrencyWords> currencies)
    : AbstractUIController<DailyResettingCurrencyPopupView, IDailyCurrencyWords>(deps), IRoute<DailyResettingCurrencyPopupViewRequestedSignal>
{
    public override string SceneName => DailyResettingCurrencyPopupScene.Name;

    public bool Serves(DailyResettingCurrencyPopupViewRequestedSignal signal) => WordsOf(signal) is not null;

    public Task Open(DailyResettingCurrencyPopupViewRequestedSignal signal) => Show(WordsOf(signal)!, state: WordsOf(signal));

    IDailyCurrencyWords? WordsOf(DailyResettingCurrencyPopupViewRequestedSignal signal) => currencies.FirstOrDefault(words => words.BattleCurrency == signal.currencyType);
}

sealed class DailyCurrenciesInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.Bind<IDailyCurrencyWords, SeasonalCurrencyWords>();
        services.BindAll<DailyResettingCurrencyPopupUIController>();
    }
}
