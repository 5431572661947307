/*
 * Checks that an offer is reported once while its panel counts as seen, and not at all otherwise.
 * The test calls the update itself, so the reporter needs no update manager.
 */
using Engine;
using Engine.Building;
using Engine.Platform;
using Game.Shop;
using Tests.Analytics;
using Xunit;

namespace Tests.Widgets;

public class OfferReportTests
{
    /// The viewport reaches from -100 to 100, and a panel is 50 high.
    [Theory]
    [InlineData(0, 1)]
    [InlineData(76.5f, 1)]
    [InlineData(78, 0)]
    [InlineData(-120, 1)]
    [InlineData(-126, 0)]
    public void An_offer_is_reported_once_when_it_is_seen(float height, int reports)
    {
        var viewport = new HeadlessHost().Scene.Root.Child("Viewport").Center(300, 200);
        var panel = viewport.Child("Offer").Center(300, 50).Add(new Panel());
        // The upper edge, at height + 25, decides: 101.5 and -95 count as seen, 103 and -101
        // don't. At the lower end a strip of 5 is enough.
        panel.Object.Position = new(0, height);
        var analytics = new HeardAnalytics();
        var reporter = new OnScreenOfferAnalyticsReporter(analytics, updateManager: null!) { ShouldReportAnalytics = true };
        reporter.Init(viewport, [panel]);
        reporter.OnManagedUpdate();
        // The second update sees the same panel again and must not add another report.
        reporter.OnManagedUpdate();
        Assert.Equal(reports, analytics.Events.Count);
    }

    sealed class Panel : Component, IOfferPanelView
    {
        public (string AnalyticsId, string? LayoutType, string? Background)? Offer => ("hoard", null, null);
    }
}
