using Game.Battles.Costs;
using Infrastructure.Localization;

namespace Game.Currencies;

/// The title and the text of the dialog about a battle currency that is refilled daily. Each game mode with such a currency registers its own.
public interface IDailyResettingBattleCurrencyPopupViewModel
{
    BattleCurrencyType BattleCurrency { get; }
    string Title { get; }
    string Description { get; }
}

sealed class SeasonalCurrencyPopupViewModel(StaticData.Economy.GameEconomyDataObject economy) : IDailyResettingBattleCurrencyPopupViewModel
{
    public BattleCurrencyType BattleCurrency => BattleCurrencyType.SeasonalBossCurrency;
    public string Title => "SeasonalBoss.Currency.Title".Translate();
    public string Description => "SeasonalBoss.Currency.Popup.Desc".Translate(("amount", economy.SeasonalBattleCurrencyCap));
}
