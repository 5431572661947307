/*
 * Shows how long the guild shop's products remain and offers two ways to replace them early.
 * Refresh sets the look of both buttons from the shop, the ads manager and isWatching, and runs
 * again whenever the readiness of this placement changes. A click on the diamonds button leads
 * through a confirmation to the shop's TryPayedRefresh, and a click on the other through a
 * rewarded video to the shop's Refresh. While a video runs, isWatching blocks both.
 */
using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Ads;
using Game.Kit;
using Game.Players;
using Game.Screens.Dialogs;
using Game.Shop;
using Game.Widgets.FloatingLabels;
using Game.Widgets.Timers;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Wiring;
using static Game.Guilds.GuildShop.GuildShopDataConfig;

namespace Game.Guilds.GuildShop;

/// The heading of the guild shop's products: the time until they are replaced, and buttons to replace them now for diamonds or an advertisement.
sealed class GuildShopGoodsHeader : Component
{
    public const float Height = 92;

    [Inject] readonly IGuildShopManager shop = null!;
    [Inject] readonly IAdsManager ads = null!;
    [Inject] readonly ILocalPlayerProvider players = null!;
    [Inject] readonly IQuickLabelPopper labels = null!;
    [Inject] readonly ITimeProvider clock = null!;
    /// <summary>
    /// True from the start of a video until its end callback, so that neither a second video nor a
    /// payment can be started here meanwhile.
    /// </summary>
    bool isWatching;

    public required TextTimerVisuals countdown { get; init; }
    public required ActionButton diamondsRefreshButton { get; init; }
    public required ActionButton adRefreshButton { get; init; }
    bool IsAdOnCooldown => ads.IsPlacementOnCooldown(AdPlacements.PLACEMENT_GUILD_SHOP_REFRESH);

    public static GuildShopGoodsHeader Build(SceneObject root)
    {
        var row = root.DockTop(Height);
        row.Text("Guilds.Shop.Goods", TextStyles.Strong(27)).Aligned(Align.Start).AutoSize(15).TopLeft(250, 40, x: 14, y: 6);
        return row.Add(new GuildShopGoodsHeader
        {
            countdown = row.Countdown().Left(x: 10, y: -22),
            adRefreshButton = row.ActionButton("General.Watch", Palette.Purple, textSize: 24).Right(180, 66, x: -200),
            diamondsRefreshButton = row.ActionButton("", PurchaseCurrency.Diamonds.ButtonColor(), textSize: 27).Right(180, 66, x: -10),
        });
    }

    public void Refresh()
    {
        countdown.SetRefreshMethod(() => shop.SecondsToNextRefresh);
        diamondsRefreshButton.TopText = "General.Refresh".Translate().InCapitals();
        diamondsRefreshButton.ShowPrice("diamond", GUILD_SHOP_ITEMS_REFRESH_DIAMONDS_COST.ToGameString());
        // Changes only the look. AskForDiamonds checks the same conditions again, because a click
        // on a dimmed button should still explain why nothing can be bought.
        diamondsRefreshButton.SetInteractableAppearance(shop.IsPayerRefreshAllowed && !isWatching);
        var perDay = GameConsts.RewardedAd.REWARDED_MAX_IMPRESSIONS_PER_DAY(AdPlacements.PLACEMENT_GUILD_SHOP_REFRESH);
        // With a limit of 3 the label is the capitalised word for refreshing, then 3/ and the word
        // for a day.
        adRefreshButton.TopText = $"{"General.Refresh".Translate().InCapitals()} {perDay}/{"Time.DayNoun".Translate()}";
        adRefreshButton.SetIcon("puppets");
        var canWatch = ads.IsAdReady(AdPlacements.PLACEMENT_GUILD_SHOP_REFRESH);
        // Stays visible during a video and on cooldown, although no ad is ready then, so that the
        // button doesn't vanish under the player and a click can report the cooldown. It is hidden
        // only if none of the three holds.
        adRefreshButton.Object.SetActive(canWatch || isWatching || IsAdOnCooldown);
        adRefreshButton.SetInteractableAppearance(canWatch && !isWatching);
    }

    protected override void OnCreate()
    {
        diamondsRefreshButton.Clicked += AskForDiamonds;
        adRefreshButton.Clicked += WatchAd;
    }

    protected override void OnEnable()
    {
        // Requested each time the header is enabled. The ad may become ready later, which the
        // signal below reports.
        ads.RequestLoadPlacement(AdPlacements.PLACEMENT_GUILD_SHOP_REFRESH);
        ListenWhileOn<AdReadyChangedSignal>(ad =>
        {
            // The signal is raised for other placements too, which don't concern these buttons.
            if (ad.Placement == AdPlacements.PLACEMENT_GUILD_SHOP_REFRESH) Refresh();
        });
    }

    void AskForDiamonds()
    {
        if (isWatching) return;
        if (!shop.IsPayerRefreshAllowed)
        {
            ReportAlreadyRefreshed(diamondsRefreshButton);
            return;
        }
        // Remembered when the dialog opens, so that the condition below fails as soon as the date
        // changes and the player isn't asked to pay for products that are already new.
        var day = clock.Today;
        var dialog = CharacterAlertDialog.LoadDialog(
            "Guilds.Shop.ItemsPayedRefreshDescription".Translate(), "General.Refresh".Translate().InCapitals(), okStringLeft: "", "Cancel",
            CharacterAlertDialog.DialogSentiment.Positive, okStringRight: GUILD_SHOP_ITEMS_REFRESH_DIAMONDS_COST.ToGameString(),
            okStringTop: GameConsts.GeneralStrings.ConfirmCapitalized, acceptButtonIconSprite: "diamond");
        dialog.KeepOpenWhile(() => clock.Today == day);              // the products are replaced automatically at midnight
        dialog.onAccept += () =>
        {
            // The balance is checked on acceptance and not on opening, since it may change while
            // the dialog is open.
            if (players.LocalPlayer?.diamonds < GUILD_SHOP_ITEMS_REFRESH_DIAMONDS_COST)
                CharacterAlertDialog.LoadDiamondsNeededDialog(GUILD_SHOP_ITEMS_REFRESH_DIAMONDS_COST);
            else shop.TryPayedRefresh();
        };
    }

    void ReportAlreadyRefreshed(ActionButton button) => labels.PopQuickLabel(button, "Guilds.Shop.PayedRefreshNotAvailable".Translate(), playSound: true);

    void WatchAd()
    {
        if (isWatching) return;
        if (IsAdOnCooldown)
        {
            ReportAlreadyRefreshed(adRefreshButton);
            return;
        }
        // Set before the video is requested. If the callback ran at once, setting it afterwards
        // would leave both buttons blocked.
        isWatching = true;
        ads.ShowRewardedVideo(AdPlacements.PLACEMENT_GUILD_SHOP_REFRESH, end =>
        {
            // Cleared for every result, so a cancelled or failed video frees the buttons too; only
            // RewardPlayer replaces the products.
            isWatching = false;
            if (end.result == AdsResult.RewardPlayer)
            {
                ads.NotifyRewardAccepted(end);
                shop.Refresh(isAdRefresh: true);
            }
            // The header may be gone by the time the video ends. The reward is still given then,
            // and only the update of the buttons is skipped.
            if (IsAlive) Refresh();
        });
        // Dims both buttons while the video runs.
        Refresh();
    }
}
