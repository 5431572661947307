namespace Game.Currencies;

/// Implemented by features that store one of the top bar's currencies themselves, outside of the player's items.
public interface ICurrencyBarValueSource
{
    /// The source of a currency's amount in the top bar. Null if this feature doesn't store the currency.
    CurrencyBarValueSource? For(TopPanelCurrency currency);
}
