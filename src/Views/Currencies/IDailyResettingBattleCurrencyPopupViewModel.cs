using Game.Battles.Costs;
using Infrastructure.Localization;

namespace Game.Currencies;

/// What a popup tells of a battle currency that comes anew each day. Its mode binds it; until then no tap leads there.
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
