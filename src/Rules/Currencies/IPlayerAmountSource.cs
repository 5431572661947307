namespace Game.Currencies;

/// A feature that keeps a currency of the bars by itself, outside the player's items.
public interface IPlayerAmountSource
{
    /// None for the currencies of others.
    PlayerAmount? For(TopPanelCurrency currency);
}
