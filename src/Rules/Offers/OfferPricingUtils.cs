namespace Game.Offers;

/// What the id of an offer or a product tells of its price.
public static class OfferPricingUtils
{
    const string Subscription = "subs";
    const float DiamondsPerTier = 35, BonusShare = .25f;
    const int BonusStep = 50;

    /// 20 for "server.bundle.20", 12 for "subs12"; null for an id without a price.
    public static int? GetOfferTier(string? offerId)
    {
        if (string.IsNullOrEmpty(offerId)) return null;
        var isSubscription = offerId.StartsWith(Subscription, StringComparison.Ordinal);
        if (!isSubscription && !offerId.Contains('.')) return null;
        return int.TryParse(isSubscription ? offerId[Subscription.Length..] : offerId[(offerId.LastIndexOf('.') + 1)..], out var tier) ? tier : null;
    }

    /// A quarter of what the price is worth, in full steps; nothing where the id tells no price.
    public static string CalculateBonusDiamondsAmount(string offerId) => GetOfferTier(offerId.Split('-')[0]) is { } tier
        ? $"{(int)(MathF.Ceiling(tier * DiamondsPerTier * BonusShare / BonusStep) * BonusStep)}"
        : "";
}
