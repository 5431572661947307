namespace Game.Currencies;

/// How a bar shows its currency.
public sealed record CurrencyBarInfo(TopPanelCurrency currency, bool IsRecharging = false, bool hasPlusSign = true)
{
    /// Null for the icon of the amount itself.
    public string? sprite { get; init; }
    public bool shouldHideRechargeTimer { get; init; } = true;
    public CurrencyDisplaySize displaySize { get; init; }
}

public enum CurrencyDisplaySize { Default = 0, Compact = 1 }
