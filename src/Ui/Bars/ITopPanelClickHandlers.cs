using Game.Currencies;

namespace Game.Bars;

/// Opens the screens on which the player can get more of a currency.
public interface ITopPanelClickHandlers
{
    /// True if there is a screen on which the player can get more of this currency. Only then, the bar has a plus icon.
    bool HasRoute(TopPanelCurrency currency);

    void HandleClick(CurrencyGroup currencyGroup, TopPanelCurrency currency);
}
