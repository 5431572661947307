namespace Game.Currencies;

/// Implemented by features that store one of the top bar's currencies themselves, outside of the player's items.
public interface ICurrencyBarValueSource
{
    /// Describes how the top bar reads the amount of this currency. Null if the feature that implements the interface doesn't store the currency.
    CurrencyBarValueSource? For(TopPanelCurrency currency);
}
