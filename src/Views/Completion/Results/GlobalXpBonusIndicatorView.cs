/*
 * Adds a button to the result screen that tells whether the battle pass grants extra experience,
 * and explains the bonus in a tooltip. `AddTo` creates the button once, and from then on it is
 * updated by each loaded result and by two signals about the pass. The tooltip is put together at
 * the click by `Explain`, so it describes the pass as it is at that moment and not as it was when
 * the result appeared.
 */
using Engine.Drawing;
using Game.Campaign;
using Game.Kit;
using Game.Passes;
using Game.Screens.Routing;
using Game.Screens.Tooltips;
using Infrastructure.Localization;
using Infrastructure.Logging;
using Infrastructure.Signals;

namespace Game.Completion.Results;

/// The button with the experience bonus from the battle pass's elite track. Grey if the player doesn't own it. A click explains it.
public sealed class GlobalXpBonusIndicatorView(
    IPassManagerProvider passes, IUnlockConditionsManager unlocks, IInfoTooltipManager tooltips,
    MapScreensManager router, IProjectContextSignalBus signals) : IResultScreenAddition
{
    const int TOOLTIP_WIDTH = 370;

    /// <summary>
    /// Fetched anew at each use, so no manager is kept here.
    /// </summary>
    IBattlePassManager Pass => passes.GetManager(PassType.BattlePass);

    public void AddTo(CompletionScreenView result)
    {
        var button = result.AddSideButton("EliteBonus", "elite", Palette.Purple);
        button.Clicked += () => tooltips.ShowTooltipUsingPayload(new(button.Object, Explain(button.Icon.Picture)));
        result.Loaded += payload =>
        {
            // Visibility is decided per result, while `Refresh` changes only the look. The pass
            // signals therefore can't bring back a button that this result hides.
            button.Object.SetActive(payload.ShouldShowBonusIndicators && Pass.SupportsEliteTier);
            Refresh();
        };

        // The signals can outlive the view, so the subscriptions end with its destroy token.
        // Otherwise `Refresh` would be called for a destroyed button.
        var subscriptionSet = new SubscriptionSet();
        subscriptionSet.To<BattlePassDataChangedSignal>(signals, _ => Refresh());
        subscriptionSet.To<BattlePassCurrentCycleReadySignal>(signals, _ => Refresh());
        result.DestroyToken.Register(subscriptionSet.Dispose);

        void Refresh() => button.SetInteractableAppearance(Pass.ExtraXpMultiplierPercent > 0);
    }

    /// <summary>
    /// Goes through the cases from the strongest obstacle to the weakest: feature locked, no
    /// running season, bonus active, bonus available but not owned. The order matters, as the later
    /// cases rely on a current cycle.
    /// </summary>
    InfoTooltipProperties Explain(StaticSprite? icon)
    {
        var tooltipProperties = new InfoTooltipProperties { Title = "Completion.ElitePassBonus.Tooltip.Title".Translate(), TitleImage = icon };
        if (!unlocks.IsUnlocked(UnlockItemType.BattlePass))
            return tooltipProperties with { Description = unlocks.LockedFeatureTooltipText(UnlockItemType.BattlePass) ?? "" };

        tooltipProperties = tooltipProperties with { WidthOverride = TOOLTIP_WIDTH, LeftTextAndIconAlignment = InfoTooltipProperties.Alignment.Center };
        if (!Pass.IsCurrentCycleAvailable)
        {
            VududuzLogger.LogReportedErrorOnce("The elite bonus was tapped, but no season is running", nameof(GlobalXpBonusIndicatorView));
            return tooltipProperties with { Description = "Completion.ElitePassBonus.Tooltip.SeasonNotActive".Translate() };
        }
        // A multiplier of 20 puts 20 into the text as "bonus". The footer gets a method rather
        // than a number, so the remaining time can be asked for again.
        if (Pass.ExtraXpMultiplierPercent > 0) return tooltipProperties with
        {
            Description = "Completion.ElitePassBonus.Tooltip.ActiveDescription".Translate(("bonus", Pass.ExtraXpMultiplierPercent)),
            FooterLeftTimer = new("Shop.BoostCard.Ends".Translate(), Pass.GetSecondsToCurrentCycleEnd),
        };

        var tracks = new ShowBattlePassScreenSignal(PassType.BattlePass);
        // Names the highest bonus that could be had. The footer button is left out if the router
        // has no route to the pass screen.
        return tooltipProperties with
        {
            Description = "Completion.ElitePassBonus.Tooltip.InactiveDescription".Translate(("bonus", Pass.MaxAvailableGlobalBoost)),
            FooterButton = router.HasRoute(tracks) ? new("General.Get".Translate(), () => router.Open(tracks), InfoTooltipProperties.Alignment.Center) : null,
        };
    }
}
