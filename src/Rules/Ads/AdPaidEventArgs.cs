namespace Game.Ads;

/// The revenue of an advertisement, as reported by the ads service. `precision` is the service's description of how exact the amount is.
public readonly record struct AdPaidEventArgs(string placement, string adUnitId, double revenue, string currencyCode, string precision, string networkName)
{
    public const string MAX_REVENUE_CURRENCY = "USD";
}

/// An advertisement's revenue for analytics. The amount is also given in millionths of the currency.
public readonly record struct RefinedAdPaidEvent(AdPaidEventArgs paid)
{
    const double MICROS_MULTIPLIER = 1000000;

    public string placement => paid.placement;
    public string adUnitId => paid.adUnitId;
    public long valueMicros => (long)(paid.revenue * MICROS_MULTIPLIER);
    public double revenue => paid.revenue;
    public string currencyCode => paid.currencyCode;
    public string precision => paid.precision;
    public string networkName => paid.networkName;
}
