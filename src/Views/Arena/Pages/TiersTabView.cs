/*
 * Lists the tiers of the current arena as cards, with the highest on top, and refills them when
 * the score or the available rewards change. Refresh creates the cards that are missing and then
 * calls Init on each, so cards are reused. If the cycle's starting tier isn't known when the page
 * opens, UpdatePlayerStats loads the stats under a loading overlay, then refreshes and scrolls
 * again.
 */
using Engine;
using Engine.Building;
using Game.Rewards.Chances;
using Game.Shell.Loading;
using Game.Widgets.Lists;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Arena.Pages;

/// The list of all arena tiers. When the arena's weekly cycle has ended, the player collects a chest from the tier that he has reached.
public sealed class TiersTabView : AbstractArenaPage
{
    [Inject] readonly ArenaRules mode = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;
    [Inject] readonly ILocalLoadingOverlayProvider overlayProvider = null!;
    /// <summary>
    /// In display order, so index 0 is the card of the highest tier.
    /// </summary>
    readonly List<TierInfoCardView> allCardViews = [];

    public required PanelColumnsLayout content { get; init; }

    public static TiersTabView Build(SceneObject page)
    {
        AddHeader(page, "ArenaScreen.Tab.Tiers");
        var ladder = page.Viewport().ResponsiveWidth(720, top: HeaderHeight, bottom: ArenaScene.TabBarHeight - 20, wide: PanelColumnsLayout.WideFrom)
            .Child("Ladder");
        return page.Add(new TiersTabView
        {
            content = ladder.Add(new PanelColumnsLayout { PanelWidth = TierInfoCardView.Width, Gap = 14, Padding = new(Top: 20, Bottom: 20) }).Scrolls(),
        });
    }

    protected override void OnEnable()
    {
        // The rules can belong to either arena, so the signals of both are listened to.
        ListenWhileOn<RuzOriScoreChangedSignal>(Refresh);
        ListenWhileOn<TowersArenaScoreChangedSignal>(Refresh);
        ListenWhileOn<RuzOriCycleRewardsAvailabilityChangedSignal>(Refresh);
        ListenWhileOn<TowersArenaCycleRewardsAvailabilityChangedSignal>(Refresh);
        Refresh();
        // Scrolling comes after Refresh because the cards must exist first.
        ScrollToCurrentTier();
        if (mode.Stats.CycleStartingTier is null) _ = Run(UpdatePlayerStats);
    }

    async Task UpdatePlayerStats(CancellationToken token)
    {
        var overlay = overlayProvider.Get(this);
        overlay.StartLoading();
        // The overlay is also removed if the update fails or is cancelled. The exception then
        // skips the refresh below.
        try { await mode.Stats.UpdateStatsFromBackend(token); }
        finally
        {
            overlay.StopLoading();
            overlayProvider.Release(overlay);
        }
        Refresh();
        ScrollToCurrentTier();
    }

    /// Updates the list of the arena's tiers, with the highest tier first.
    void Refresh()
    {
        var tiers = mode.Stats.Tiers;
        while (allCardViews.Count < tiers.Count) AddCard();
        foreach (var (index, tier) in tiers.Reverse().Index())
            allCardViews[index].Init(tier, mode.Tiers.TierConfigByType(tier.Type), isCurrent: tier.Type == mode.Stats.CurrentTier?.Type,
                hasRewardsToCollect: mode.Finalizer.GetRewardsForTier(tier.Type) is not null, hasBonus: mode is MainArenaRules);
    }

    void AddCard()
    {
        var card = TierInfoCardView.Template.Create(content);
        card.OnCardClicked += clicked =>
        {
            // The chest is read from the clicked card and not captured here, because Init can
            // change it later.
            if (clicked.ChanceReward is { } chest) signals.Fire(new ShowChanceRewardDialogSignal(chest));
        };
        card.OnCollectClicked += _ => mode.Finalizer.CollectTierCompletionRewards();
        allCardViews.Add(card);
    }

    void ScrollToCurrentTier()
    {
        var tiers = mode.Stats.Tiers;
        // This index counts from the lowest tier but the cards from the highest, so it is mirrored
        // below: with 5 tiers, index 1 scrolls to card 5 - 1 - 1 = 3. If there is no current tier,
        // FirstOrDefault gives index 0, which leads to the lowest tier's card at the end.
        var current = tiers.Index().FirstOrDefault(tier => tier.Item.Type == mode.Stats.CurrentTier?.Type).Index;
        content.ScrollTo(tiers.Count - 1 - current);
    }
}
