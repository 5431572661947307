namespace Game.Currencies;

/// How a bar shows its currency.
public sealed record CurrencyBarInfo(TopPanelCurrency currency, bool IsRecharging = false, bool hasPlusSign = true)
{
    /// Without one, the bar has the icon of its amount.
    public string? sprite { get; init; }
    public bool shouldHideRechargeTimer { get; init; } = true;
    public CurrencyDisplaySize displaySize { get; init; }
}

public enum CurrencyDisplaySize { Default = 0, Compact = 1 }
