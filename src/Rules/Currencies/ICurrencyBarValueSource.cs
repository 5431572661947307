namespace Game.Currencies;

/// A feature that keeps a currency of the bars by itself, outside the player's items.
public interface ICurrencyBarValueSource
{
    /// None for the currencies of others.
    CurrencyBarValue? For(TopPanelCurrency currency);
}
