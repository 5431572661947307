namespace Game.Currencies;

/// Implemented by features that store one of the top bar's currencies themselves, outside of the player's items.
public interface ICurrencyBarValueSource
{
    /// The value of a currency in the top bar. Null for currencies of other features.
    CurrencyBarValueSource? For(TopPanelCurrency currency);
}
