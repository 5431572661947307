/*
 * Presents one pack of daily diamonds as a card with three looks: for sale, active with diamonds
 * to collect, and active but waiting. Build creates an empty card, and Init picks the look by
 * comparing the item with the manager's active pack. The look is a snapshot, so Init must run
 * again after the pack's state changes; the countdown does that itself when it finishes. Clicks on
 * the card and on its button both end in CollectOrBuy, which checks the state again.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Particles;
using Engine.Typography;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Rewards;
using Game.Screens.Routing;
using Game.Shop;
using Game.Widgets.Badges;
using Game.Widgets.Timers;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.DailyDiamonds;

/// A pack of daily diamonds that can be bought, or the current day of the active one.
public sealed class DailyDiamondsPackItem : Component
{
    /// <summary>
    /// At 5 stars per second that live 0.6 to 1.2 seconds, about 4 or 5 are visible at once. Growth
    /// takes each from nothing to its full size at half its life and back, so it doesn't pop in or
    /// out.
    /// </summary>
    static readonly ParticleEmitterConfig twinkling = new()
    {
        PerSecond = 5,
        Flow = float.PositiveInfinity,
        Width = 130,
        Height = 80,
        Life = new(.6f, 1.2f),
        Spin = new(-60, 60),
        Size = new(.5f, 1),
        Growth = new((0, 0), (.5f, 1), (1, 0)),
    };

    [Inject] readonly DailyDiamondsManager manager = null!;
    [Inject] readonly DailyRewardPackCollector days = null!;
    [Inject] readonly Checkout checkout = null!;
    [Inject] readonly MapScreensManager router = null!;
    [Inject] readonly ITimeProvider clock = null!;
    /// <summary>
    /// Null until the first Init, which is why IsActive and CollectOrBuy allow for null.
    /// </summary>
    IAPDailyItem? item;

    public required Label packTitleText { get; init; }
    public required SpriteGraphic packImage { get; init; }
    public required SceneObject sparkles { get; init; }
    public required Label amountText { get; init; }
    public required Label offerText { get; init; }
    public required SimpleBadgeView freeMineUpgrade { get; init; }
    public required SimpleBadgeView bestValue { get; init; }

    /// The button that covers the whole cell of a pack of daily diamonds. Disabled while the player waits for the diamonds of the next day.
    public required Button box { get; init; }
    public required ActionButton button { get; init; }
    public required PanelNotificationController notification { get; init; }
    public required TextTimerVisuals timerVisuals { get; init; }
    public required ActionButton getMoreDiamonds { get; init; }

    /// <summary>
    /// False without an active pack, and also while a pack other than this card's is active.
    /// </summary>
    bool IsActive => manager.ActivePack is { } pack && pack.id == item?.BundleId;

    public static DailyDiamondsPackItem Build(SceneObject place)
    {
        var card = place.Card().Fill();
        var button = card.ActionButton("", Palette.Green, textSize: 32).Bottom(270, 84, y: 16);
        var image = card.Child("Picture").Add(new SpriteGraphic()).Top(110, 92, y: 52);
        return place.Add(new DailyDiamondsPackItem
        {
            packTitleText = card.Text("", TextStyles.Strong(28)).AutoSize(18).Top(300, 40, y: 16),
            packImage = image,
            sparkles = image.Child("Sparkles").Center(0, 0)
                .Add(new Emitter(twinkling) { Picture = new IconPicture("star"), PictureSize = new(24), IsUnscaled = true }).Object,
            amountText = card.Text("", TextStyles.Number(32)).Top(200, 38, y: 110),
            offerText = card.Text("", TextStyles.Body(21)).Wrapped().AutoSize(14).Top(304, 58, y: 150),
            freeMineUpgrade = card.Tag("DailyDiamonds.Free.Upgrade", Palette.Blue).Bottom(y: 104),
            bestValue = card.Tag("DailyDiamonds.BestValue", Palette.Red).TopRight(x: 8, y: -14).Rotated(-5),
            box = card.Clickable(),
            button = button,
            notification = button.Badges(),
            timerVisuals = card.Countdown().Top(y: 196),
            getMoreDiamonds = card.ActionButton("DailyDiamonds.NeedMoreDiamonds", Palette.Blue, textSize: 26).Bottom(420, 76, y: 18),
        });
    }

    public void Init(IAPDailyItem newItem)
    {
        item = newItem;
        var isActive = IsActive;
        var isReady = manager.ArePackDiamondsReadyToCollect;
        var isPremium = item.BundleId == GameConsts.DailyDiamonds.PREMIUM_PACK_ID;
        // The manager's readiness concerns the active pack, so it counts only together with
        // isActive. A pack for sale is never waiting and can always be clicked.
        var isWaiting = isActive && !isReady;
        packImage.Show(new ItemPile("diamond", isPremium ? 5 : 3));
        sparkles.SetActive(isPremium);
        packTitleText.Style = packTitleText.Style with { Color = isPremium ? Palette.Purple.Dark(.2) : Palette.Reading };
        packTitleText.Text = Title(isActive);
        // An active pack shows the diamonds of its next tier, a pack for sale those delivered on
        // purchase.
        amountText.Text = IAPDailyItem.AmountOf(isActive ? manager.ActivePack!.GetNextRewardTier().tier?.rewards : item.onPurchaseRewards).ToGameString();
        offerText.Text = isActive ? "DailyDiamonds.Total".Translate(("total", item.TotalDiamonds.ToGameString(allowRounding: false))) : item.DeliveryText;
        bestValue.Object.SetActive(isPremium && !isActive);
        // The badge appears only on a pack for sale while the manager has a free mine upgrade to
        // offer. At mine level 0 it speaks of unlocking, above that of upgrading.
        if (freeMineUpgrade.Object.SetActiveState(!isActive && manager.IsFreeMineUpgradeAvailable))
            freeMineUpgrade.Init((manager.MineLevel == 0 ? "DailyDiamonds.Free.Unlock" : "DailyDiamonds.Free.Upgrade").Translate(), Palette.Blue);

        // This button and getMoreDiamonds overlap at the bottom of the card, so they are switched
        // by opposite conditions and just one is active.
        button.Object.SetActive(!isWaiting);
        box.Interactable = !isWaiting;
        (button.Text, button.Color) = isActive ? ("DailyDiamonds.Collect".Translate(), Palette.Yellow) : ("", PriceStyleSelector.GetColor(item));
        // The nulls leave an active pack without a price, also when the same card showed one
        // before.
        button.ShowPrice(isActive ? null : PriceStyleSelector.Icon(item), isActive ? null : PurchaseService.GetPrice(item).ToGameString());
        notification.SetExclamationNotification(isActive && isReady);
        getMoreDiamonds.Object.SetActive(isWaiting);
        // The end of the countdown runs Init again for the same item, which turns the waiting look
        // into the ready one. SecondsLeft returns at least 1 until the manager reports the
        // diamonds as ready, so the countdown doesn't reach 0 on the clock alone while Init would
        // still find the pack waiting.
        if (timerVisuals.Object.SetActiveState(isWaiting)) timerVisuals.SetRefreshMethod(SecondsLeft, isStrict: true, onTimerFinished: () => Init(item));
    }

    protected override void OnCreate()
    {
        box.Clicked += CollectOrBuy;
        button.Clicked += CollectOrBuy;
        getMoreDiamonds.Clicked += () => router.Open(new ShopRequestedSignal(new(ShopSectionLinkType.Diamonds)));
    }

    /// The seconds until the player can collect the next diamonds of his pack with daily diamonds. 0 if he can collect them now, or has no such pack.
    long SecondsLeft() => manager is { ActivePack: { } pack, ArePackDiamondsReadyToCollect: false }
        ? Math.Max(1, pack.nextUnlock.LocalSecondsUntilTimestamp(clock)) : 0;

    void CollectOrBuy()
    {
        // The state is read at the click and not taken from the last Init, so a pack that has
        // become active since then is collected from and not bought again.
        if (IsActive) days.TryCollect(manager.ActivePack!, item!.purchaseAnalyticsName);
        else if (item is not null) checkout.PurchaseIAP(item);
    }

    /// <summary>
    /// If the next tier is for day 3 of 30, the title gets 3 and 30, where the total leaves out the
    /// instant tier. An instant tier, or no next tier at all, gives the title for instant diamonds.
    /// </summary>
    string Title(bool isActive) => !isActive ? GameConsts.DailyDiamonds.PackTitleText(item!.BundleId)!
        : manager.ActivePack!.GetNextRewardTier() is { tier.IsInstantTier: false, day: var day }
            ? "DailyDiamonds.DayCounter".Translate(("currentDay", day), ("totalDays", manager.ActivePack.GetTiersCountWithoutInstant()))
            : "DailyDiamonds.InstantDiamonds".Translate();
}
