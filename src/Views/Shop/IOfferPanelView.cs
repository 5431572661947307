using Engine;

namespace Game.Shop;

/// A panel in one of the shop's lists of offers.
public interface IOfferPanelView : ISceneElement
{
    /// The displayed offer for analytics. Null if there is none.
    (string AnalyticsId, string? LayoutType, string? Background)? Offer { get; }
}
