/*
 * Shows the offers of one tab at a time in a scrolling list that is created on the first Show and
 * kept for later tabs. Show subscribes to the tab's refresh event and starts its Init; Refresh
 * then updates the rows and the empty state. FillItem connects reused panels to Checkout and fades
 * in offers that have not arrived yet. The list also keeps the visible panels up to date for the
 * analytics reporter.
 */
using System.Numerics;
using Engine;
using Engine.Animation;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Art;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Offers.Panels;
using Game.Widgets.Lists;
using Game.Wording;
using Infrastructure.Diagnostics;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Shop;

/// A list of offers. Reused for all tabs with offers.
public sealed class ShopOffersTabView : Component, ISmartScrollDataProvider
{
    const float FADE_IN_ANIMATION_DURATION_SECONDS = .4f, PulseDelay = .05f, PulseSeconds = .3f, PulseSize = .06f;

    [Inject] readonly Checkout checkout = null!;
    [Inject] readonly IOfferPanelTemplateFactory panels = null!;
    [Inject] readonly OnScreenOfferAnalyticsReporter reporter = null!;
    /// <summary>
    /// Must remain the same instance: the reporter receives it once in MakeList and reads it on its
    /// updates, while the list refills it.
    /// </summary>
    readonly List<IOfferPanelView> visible = [];
    /// <summary>
    /// Ids of the offers that have already faded in since this view was last enabled.
    /// </summary>
    readonly HashSet<string> arrived = [];
    ShopOfferTabViewModel? tab;
    SmartScroll? list;

    public required SceneObject emptyState { get; init; }
    public required Label emptyStateText { get; init; }

    public int ItemCount => tab?.OfferPanels.Count ?? 0;

    public static ShopOffersTabView Build(SceneObject root)
    {
        var road = root.Scenery("meadow").Center(640, 560).Hidden();
        road.Child("Roadside").Bottom(0, 0, x: -190, y: 196).Prop("sign", zoom: 1.5f);
        road.Figure("mirza", height: 250).Move(x: 70, y: 140);
        return root.Add(new ShopOffersTabView
        {
            emptyState = road.Object,
            emptyStateText = road.Paint(new ChipBackground()).Bottom(596, 104, y: 22).Text("", TextStyles.Bright(29)).Wrapped().AutoSize(20).Center(560, 92),
        });
    }

    public void Show(ShopOfferTabViewModel newTab)
    {
        // Showing the same tab again keeps the scroll position, as only a new tab initialises the
        // list. End sets the tab to null, so that after it every tab counts as new.
        var isNew = tab != newTab;
        ReleaseTab();
        tab = newTab;
        // Subscribed before Init starts, so that a refresh raised during Init is not missed.
        tab.OnRefreshNeeded += Refresh;
        // Forgets the sought offer before the rows are filled. Otherwise an offer that had already
        // faded in would not run Arrive again and would miss its highlight.
        if (tab.OfferToFocusOn is { } sought) arrived.Remove(sought.Id);
        list ??= MakeList(panels);
        if (isNew) list.Init(this);
        Loop.Begin(tab.Init).Forget();
        // An offer that is not in this tab gives the index -1 and causes no scrolling.
        if (tab.OfferToFocusOn is { } wanted && tab.OfferPanels.ToList().IndexOf(wanted) is >= 0 and var index) list.ScrollToItem(index);
    }

    /// Called when the shop is closed, so that the next visit starts at the top of the list.
    public void End()
    {
        ReleaseTab();
        tab = null;
    }

    public int TemplateIndexForItemAt(int index) => panels.TemplateFor(tab!.OfferPanels[index]);
    public int PoolSizeForTemplateIndex(int templateIndex) => 4;
    public float GetHeight(int index) => tab!.OfferPanels[index].Height;

    public void FillItem(int index, SceneObject item, int templateIndex)
    {
        var (offer, panel) = (tab!.OfferPanels[index], item.Get<IShopOfferPanel>()!);
        panel.ShowOffer(offer, checkout.PurchaseIAP);
        // A reused panel can still carry the transparency or size of an earlier animation, so both
        // are reset before a new one may start.
        var group = item.Get<Group>() ?? item.Add(new Group());
        (group.Alpha, item.Scale) = (1, Vector2.One);
        if (arrived.Add(offer.Id)) _ = Run(token => Arrive(item, group, offer, token));
    }

    /// Fades an offer in when it becomes visible for the first time since the tab was opened. The offer for which the shop was opened is also highlighted
    /// briefly.
    async Task Arrive(SceneObject item, Group group, IBaseOfferPanelViewModel offer, CancellationToken token)
    {
        await AnimationUtils.Over(FADE_IN_ANIMATION_DURATION_SECONDS, share => group.Alpha = share, token, unscaled: true);
        // The tab may have been closed or changed during the fade; then the comparison fails and
        // nothing is highlighted. Clearing the focus below keeps the highlight from repeating.
        if (tab?.OfferToFocusOn != offer) return;
        tab.OfferToFocusOn = null;
        await Loop.Delay(PulseDelay, unscaled: true, token);
        // Half a sine wave: the size goes from 1 to 1.06 at the middle and back to 1.
        await AnimationUtils.Over(PulseSeconds, share => item.Scale = new(1 + PulseSize * MathF.Sin(share * MathF.PI)), token, unscaled: true);
    }

    protected override void OnEnable()
    {
        arrived.Clear();
        reporter.ShouldReportAnalytics = true;
        ListenWhileOn(reporter.RegisterToUpdates, reporter.UnregisterFromUpdates);
    }

    protected override void OnDestroy() => ReleaseTab();

    SmartScroll MakeList(IOfferPanelTemplateFactory templates)
    {
        var made = new TemplateInstantiator<SmartScroll>(root => root.Fill().SmartScroll(spacing: 32, [.. templates.Templates]).Fill()).Create(this);
        (made.TopPadding, made.bottomPadding) = (20, 170);
        made.OnUpdateItemsCompleted += () => made.PopulateWithVisible(visible);
        reporter.Init(made, visible);
        return made;
    }

    void Refresh()
    {
        // The tab is set here, because ReleaseTab unsubscribes before End clears it.
        BugsnagWrapper.Breadcrumb($"Refreshing offers tab: {tab!.TabData.displayName}");
        if (emptyState.SetActiveState(ItemCount == 0)) emptyStateText.Text = GameConsts.Shop.Offers.NoOffers;
        list?.Refresh(shouldResetScroll: false);
    }

    /// <summary>
    /// Leaves the field itself to the callers. When the same tab is shown again, it is disposed
    /// here and then initialised once more, so its view model has to support Init after Dispose.
    /// </summary>
    void ReleaseTab()
    {
        if (tab is null) return;
        tab.OnRefreshNeeded -= Refresh;
        tab.Dispose();
    }
}
