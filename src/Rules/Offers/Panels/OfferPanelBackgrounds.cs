using Infrastructure.Content;
using Infrastructure.Logging;

namespace Game.Offers.Panels;

/// The backgrounds of offers: a scenery, and the visible height in it, from 0 at the bottom to 1 in the sky.
[Table("offers/backgrounds.json")]
public sealed class OfferPanelBackgrounds
{
    public const string DEFAULT_REGULAR_OFFER_BACKGROUND_NAME = "Offer_BG_Summon_King";
    public const string DEFAULT_SPECIAL_OFFER_BACKGROUND_NAME = "Offer_BG_Special-Black02";

    public IReadOnlyDictionary<string, OfferPanelBackground> Backgrounds { get; init; } = new Dictionary<string, OfferPanelBackground>();

    /// Finds a background by its name, ignoring case. Returns the default if it is missing or unknown, which is logged.
    public OfferPanelBackground Get(IBaseOfferPanelViewModel offer, string defaultName)
    {
        if (GetBackgroundByName(offer.Background) is { } found) return found;
        if (!string.IsNullOrEmpty(offer.Background))
            VududuzLogger.LogReportedErrorOnce($"There is no offer background {offer.Background}", $"{nameof(OfferPanelBackgrounds)}.{offer.Background}");
        else if (offer.IsBackendOffer)
            VududuzLogger.LogReportedErrorOnce(
                $"Backend offer '{offer.AnalyticsId}' has no background configured. layoutType={offer.LayoutType}, isFree={offer.IsFree}",
                $"offer-panel-missing-background-{offer.AnalyticsId}");
        return GetBackgroundByName(defaultName) ?? new("kingdom", .3f);
    }

    public OfferPanelBackground? GetBackgroundByName(string? name)
        => Backgrounds.FirstOrDefault(background => background.Key.Equals(name, StringComparison.OrdinalIgnoreCase)).Value;
}

public sealed record OfferPanelBackground(string Landscape, float Height);

sealed class OfferPanelBackgroundsValidator(OfferPanelBackgrounds backgrounds, ContentValueCollection<OfferLayoutDto> layouts) : IContentValidator
{
    public IEnumerable<string> Mistakes() =>
        from layout in layouts
        where !string.IsNullOrEmpty(layout.Value.background) && backgrounds.GetBackgroundByName(layout.Value.background) is null
        select $"{layout.Place}: there is no background {layout.Value.background} in offers/backgrounds.json";
}
