using System.Numerics;
using Engine;
using Game.Analytics;
using Game.Offers;
using Infrastructure.Waiting;

namespace Game.Shop;

/// Reports each offer of a list once to analytics, when it first becomes visible. Each screen has its own instance.
public sealed class OnScreenOfferAnalyticsReporter(IAnalyticsManager analyticsManager, IUpdateManager<IManagedUpdatable> updateManager) : IManagedUpdatable
{
    const float VIEWPORT_TOP_EPSILON = 2;
    readonly HashSet<string> reported = [];
    IReadOnlyList<IOfferPanelView> panels = [];
    SceneObject viewport = null!;

    public bool ShouldReportAnalytics { get; set; }

    public void Init(ISceneElement scrollRect, IReadOnlyList<IOfferPanelView> offerPanels) => (viewport, panels) = (scrollRect.Object, offerPanels);
    public void RegisterToUpdates() => updateManager.Register(this);
    public void UnregisterFromUpdates() => updateManager.Unregister(this);

    public void OnManagedUpdate()
    {
        if (!ShouldReportAnalytics) return;
        for (var i = 0; i < panels.Count; i++)
            if (panels[i] is { Object.IsActive: true, Offer: { } offer } panel && IsOnScreen(panel.Object) && reported.Add(offer.AnalyticsId))
                analyticsManager.ReportOfferOnScreen(offer.AnalyticsId, offer.LayoutType, groupName: "", offer.Background);
    }

    /// True if the panel is completely visible, or partly at the lower edge of the screen.
    bool IsOnScreen(SceneObject panel)
    {
        var (seen, own) = (Edges(viewport), Edges(panel));
        return own.Bottom > seen.Bottom ? own.Top <= seen.Top + VIEWPORT_TOP_EPSILON : own.Top >= seen.Bottom;
    }

    static (float Bottom, float Top) Edges(SceneObject box)
        => (Vector2.Transform(box.Min, box.World).Y, Vector2.Transform(box.Min + box.Size, box.World).Y);
}
