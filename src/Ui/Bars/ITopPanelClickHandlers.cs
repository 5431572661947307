using Game.Currencies;

namespace Game.Bars;

/// From a bar to where more of its currency is to be had.
public interface ITopPanelClickHandlers
{
    /// A bar has its plus only where the tap opens something.
    bool HasWay(TopPanelCurrency currency);

    void HandleClick(CurrencyGroup currencyGroup, TopPanelCurrency currency);
}
