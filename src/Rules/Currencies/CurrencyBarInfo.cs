namespace Game.Currencies;

/// How the top bar shows a currency.
public sealed record CurrencyBarInfo(TopPanelCurrency currency, bool IsRecharging = false, bool hasPlusSign = true)
{
    /// The name of the currency's icon in the top bar. Null for the default icon.
    public string? sprite { get; init; }
    public bool shouldHideRechargeTimer { get; init; } = true;
    public CurrencyDisplaySize displaySize { get; init; }
}

public enum CurrencyDisplaySize { Default = 0, Compact = 1 }
