/*
 * Builds and fills one product tile of the shop. Build creates the parts once, and Show then puts
 * a view model into them, again and again as the list reuses its rows. All visible state is
 * derived in Refresh, which also runs when the readiness of an advertisement changes or the
 * purchase timer ends. A click goes to Checkout, which decides between giving, advertising and
 * asking, unless the tile is covered.
 */
using System.Numerics;
using Engine;
using Engine.Animation;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Ads;
using Game.Art;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Rewards;
using Game.Rewards.Looks;
using Game.StaticData;
using Game.StaticData.Colors;
using Game.Widgets.Badges;
using Game.Widgets.Pictures;
using Game.Widgets.Timers;
using Infrastructure.Clocks;
using Infrastructure.Formatting;
using Infrastructure.Wiring;

namespace Game.Shop;

/// A product in the shop: its picture, its price, and how often it can be bought.
public sealed class ShopItemSingleView : Component
{
    public const float Width = 211, Height = 300;

    [Inject] readonly Checkout checkout = null!;
    [Inject] readonly IAdsManager ads = null!;
    /// <summary>
    /// Null until the first Show. Tap and the signal handler check for that, while IsCovered and
    /// Refresh rely on it being set.
    /// </summary>
    ShopItemSingleViewModel? viewModel;

    public required SpriteGraphic background { get; init; }
    public required SpriteGraphic mainImage { get; init; }
    public required RewardCell rewardCell { get; init; }
    public required Label titleText { get; init; }
    public required Label amountText { get; init; }
    public required Label limitText { get; init; }
    public required ActionButton price { get; init; }
    public required SimpleBadgeView ribbon { get; init; }
    public required PanelNotificationController notification { get; init; }
    public required SceneObject purchasedCover { get; init; }
    public required SceneObject purchasedLabel { get; init; }
    public required TextTimerVisuals purchasedTimer { get; init; }
    public required TextTimerVisuals expiryTimer { get; init; }

    /// <summary>
    /// A product that needs an advertisement is also covered while none is ready, even if it could
    /// still be bought. Then the cover appears without the sold-out label, unless the view model
    /// asks for the label too.
    /// </summary>
    bool IsCovered => viewModel!.ShouldShowPurchasedOverlay || viewModel.IsAdGated && !ads.IsAdReady(viewModel.Purchasable.RewardedAdPlacement);

    public static ShopItemSingleView Build(SceneObject root)
    {
        var card = root.Center(Width, Height).Card().Fill();
        // Paints nothing yet, since the colour depends on the product and is set in ShowPicture.
        var background = card.Paint("Ground", (_, _) => { }).Top(190, 132, y: 10);
        var cover = card.Child("Purchased").Top(190, 132, y: 10).Hidden();
        cover.Paint(new CellOverlay(TickSize: 0)).Fill();
        var price = card.ActionButton("", Palette.Green, textSize: 27).Bottom(184, 62, y: 10);
        price.Object.Name = "Price";
        var top = card.Child("Expiry");
        var expiry = top.Countdown().Pulses(least: .95f, most: 1.05f);
        top.Top(expiry.Object.Size.X, expiry.Object.Size.Y, y: -18).Scale = new(.8f);              // keeps the section's title visible
        return root.Add(new ShopItemSingleView
        {
            background = background,
            mainImage = background.Child("Picture").Add(new SpriteGraphic()).Center(116, 116, y: 6),
            rewardCell = background.EmptyRewardCell(112),
            titleText = card.Text("", TextStyles.Strong(21)).Wrapped().AutoSize(12).Top(190, 50, y: 150),
            amountText = card.Text("", TextStyles.Number(30)).Top(190, 40, y: 112),
            limitText = card.Text("", TextStyles.Quiet(18)).AutoSize(13).Top(190, 22, y: 200),
            price = price,
            ribbon = card.Tag("", Palette.Red).TopLeft(x: -8, y: -14).Rotated(6),
            notification = card.Badges(),
            purchasedCover = cover,
            purchasedLabel = cover.Text("Shop.SoldOut", TextStyles.Title(28)).AutoSize(18).Top(178, 36, y: 12).Object,
            purchasedTimer = cover.Countdown().Center(y: -14),
            expiryTimer = expiry,
        });
    }

    /// <summary>
    /// Advertisements are requested as soon as the tile is shown. If one becomes ready only later,
    /// the handler in OnEnable refreshes the tile and so removes the cover.
    /// </summary>
    public void Show(ShopItemSingleViewModel newViewModel)
    {
        viewModel = newViewModel;
        if (viewModel.IsAdGated) ads.RequestLoadPlacement(viewModel.Purchasable.RewardedAdPlacement);
        if (viewModel.Purchasable.DoubleRewardAdPlacement.GetAdPlacementName() is { } placement) ads.RequestLoadPlacement(placement);
        Refresh();
    }

    /// <summary>
    /// One subscription is enough for a reused tile, because Tap reads the current view model at
    /// the moment of the click.
    /// </summary>
    protected override void OnCreate() => price.Clicked += Tap;

    protected override void OnEnable() => ListenWhileOn<AdReadyChangedSignal>(() =>
    {
        if (viewModel is { IsAdGated: true }) Refresh();
    });

    void Tap()
    {
        // Checks IsCovered again, because the button only reflects the state at the last Refresh
        // and an advertisement may have changed its readiness since.
        if (viewModel is not null && !IsCovered) checkout.Choose(viewModel);
    }

    void Refresh()
    {
        var (model, display, isCovered) = (viewModel!, viewModel!.DisplayData, IsCovered);
        titleText.Text = model.TitleText;
        amountText.Text = model.AmountText;
        limitText.Text = model.LimitText;
        ShowPicture(model, display);

        // An empty text means that the price is drawn as icon and number by the next call. A gold
        // product with ShouldShowPriceIcon gets "" here, then the icon "gold" and its formatted
        // price. Fiat products take the same path and get the diamond icon, the fallback of
        // PriceStyleSelector.
        price.Text = model.ShouldShowPriceIcon || model.Purchasable.currency == PurchaseCurrency.Fiat ? "" : model.PriceText;
        price.ShowPrice(price.Text == "" ? PriceStyleSelector.Icon(model.Purchasable) : null,
            price.Text == "" ? PurchaseService.GetPrice(model.Purchasable).ToGameString() : null);
        if (model.IsAdGated) price.SetIcon("puppets");
        (price.Color, price.IsDefault) = (model.IsFree ? Palette.Yellow : PriceStyleSelector.GetColor(model.Purchasable), model.IsFree);
        price.Interactable = !isCovered;

        ribbon.Object.SetActive(display.ribbonText != "");
        if (display.ribbonText != "") ribbon.Init(display.RibbonDisplayText, display.ribbonColor ?? ColorsLibraryConsts.Reward.DEFAULT);
        notification.ShowRewardNotification(model.ShouldShowNotification);

        purchasedCover.SetActive(isCovered);
        expiryTimer.Object.Get<Animator>()!.Enabled = !isCovered;                                 // no animation for sold products
        // The pulse can stop at any size between .95 and 1.05, so the timer is set back to its
        // normal size.
        if (isCovered) expiryTimer.Object.Scale = Vector2.One;
        amountText.Object.SetActive(!isCovered);
        purchasedLabel.SetActive(model.ShouldShowPurchasedLabel);
        // When the time is up, Refresh evaluates the whole tile again, so that cover, label and
        // button follow the new state together.
        if (purchasedTimer.Object.SetActiveState(model.ShouldShowPurchasedTimer))
            purchasedTimer.SetRefreshMethod(() => model.PurchaseTimerRefreshMethod, isStrict: true, onTimerFinished: Refresh);
        // Unlike the purchase timer, the end of this one is handed to the view model instead of
        // just redrawing the tile.
        if (expiryTimer.Object.SetActiveState(model.TimestampUntilExpiry is not null) && model.TimestampUntilExpiry is { } end)
            expiryTimer.SetRefreshMethod(() => end.LocalSecondsUntilTimestamp(), isStrict: true, onTimerFinished: model.HandleExpiryTimerFinished);
    }

    /// <summary>
    /// Shows either the reward cell or the main image, never both. Since tiles are reused, each
    /// branch also has to remove what the previous product left behind.
    /// </summary>
    void ShowPicture(ShopItemSingleViewModel model, ShopItemSingleData.DisplayData display)
    {
        var first = model.Purchasable.Rewards.FirstOrDefault();
        // The product's own background comes first, then the colour of its first reward, then the
        // default, which also covers products without rewards.
        var color = display.backgroundImage ?? first?.BackgroundColorKey(RewardCellDesign.OnePiece) ?? ColorsLibraryConsts.Reward.DEFAULT;
        background.Show(new CardPictureBackground(DataLoader.Table<ColorsLibraryObject>().GetColor(color).ToRgbColor()));
        mainImage.Object.SetActive(model.RewardToShowInCell is null);
        if (model.RewardToShowInCell is { } artifact) rewardCell.LoadReward(artifact);
        else
        {
            rewardCell.ClearReward();
            // An image of the product's own wins. Otherwise the first reward is used: with 1 piece
            // as its plain sprite, with 3 pieces as a pile of 3 icons. Without any reward, the
            // sprite of an empty reward is shown, whatever the number of pieces.
            mainImage.Show(display.mainImage is { } icon ? new ItemPile(icon, display.pieces)
                : first is null || display.pieces == 1 ? RewardUtils.RewardToSprite(first ?? new()) : new ItemPile(RewardUtils.Icon(first), display.pieces));
        }
    }
}
