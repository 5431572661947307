namespace Game.Offers;

/// Gets the price from the id of an offer or product.
public static class OfferPricingUtils
{
    const string Subscription = "subs";
    const float DiamondsPerTier = 35, BonusShare = .25f;
    const int BonusStep = 50;

    /// The price tier, such as 20 for "server.bundle.20" or 12 for "subs12". Null for an id without a price.
    public static int? GetOfferTier(string? offerId)
    {
        if (string.IsNullOrEmpty(offerId)) return null;
        var isSubscription = offerId.StartsWith(Subscription, StringComparison.Ordinal);
        if (!isSubscription && !offerId.Contains('.')) return null;
        return int.TryParse(isSubscription ? offerId[Subscription.Length..] : offerId[(offerId.LastIndexOf('.') + 1)..], out var tier) ? tier : null;
    }

    /// The number of bonus diamonds that come with an offer: a quarter of the diamonds that its price is worth, rounded up. Empty if the offer's id contains
    /// no price.
    public static string CalculateBonusDiamondsAmount(string offerId) => GetOfferTier(offerId.Split('-')[0]) is { } tier
        ? $"{(int)(MathF.Ceiling(tier * DiamondsPerTier * BonusShare / BonusStep) * BonusStep)}"
        : "";
}
