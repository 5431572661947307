using Engine;

namespace Game.Shop;

/// A panel in a list of offers.
public interface IOfferPanelView : ISceneElement
{
    /// None as long as it is empty.
    (string AnalyticsId, string? LayoutType, string? Background)? Offer { get; }
}
