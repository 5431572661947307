using Engine;
using Engine.Drawing;
using Engine.Input;
using Game.Ads;
using Game.Kit.Surfaces;
using Game.Players;
using Game.Rewards;
using Game.Shop;
using Game.Widgets.Backgrounds;
using Infrastructure.Wiring;

namespace Game.Offers.Panels;

/// The base class for the panels of offers, with a background, the purchase action and, for some offers, a button for collecting a free gift.
public abstract class AbstractOfferPanelView<T> : Component, IShopOfferPanel where T : class, IBaseOfferPanelViewModel
{
    [Inject] readonly OfferPanelBackgrounds backgrounds = null!;
    [Inject] readonly ILocalPlayerProvider players = null!;
    [Inject] readonly IOfferGiftsManager gifts = null!;
    Action<IAPBase>? offerClicked;

    public required SpriteGraphic background { get; init; }

    /// The buttons for collecting an offer's free gift, one for each possible place at the upper edge of the offer's panel. Only the one at the gift's place
    /// is visible.
    public required IReadOnlyList<Button> giftButtons { get; init; }

    public (string AnalyticsId, string? LayoutType, string? Background)? Offer
        => ViewModel is { } offer ? (offer.AnalyticsId, offer.LayoutType, offer.Background) : null;

    protected T? ViewModel { get; private set; }
    protected virtual string DefaultBackground => OfferPanelBackgrounds.DEFAULT_SPECIAL_OFFER_BACKGROUND_NAME;

    public void ShowOffer(IBaseOfferPanelViewModel offer, Action<IAPBase> onOfferClicked)
    {
        var isAnother = ViewModel != offer;
        (ViewModel, offerClicked) = ((T)offer, onOfferClicked);
        var (landscape, height) = backgrounds.Get(offer, DefaultBackground);
        background.Show(new SceneryPanel(new PanelLandscapeBackground(landscape, height), IsShaded: false, IsClosed: false));
        if (isAnother) Setup(ViewModel);
        Refresh();
    }

    protected override void OnCreate()
    {
        foreach (var button in giftButtons) button.Clicked += () => CollectGift(button);
    }

    protected override void OnEnable()
    {
        ListenWhileOn<OfferStateChangedSignal>(change =>
        {
            if (ViewModel is { } offer && IsAbout(offer, change.offer)) Refresh();
        });
        ListenWhileOn<OfferFreeGiftDataChangedSignal>(ShowGift);
        ListenWhileOn<AdReadyChangedSignal>(ad =>
        {
            if (ad.Placement == AdPlacements.PLACEMENT_REWARDED_OFFER) Refresh();
        });
        if (players.LocalPlayer is { } player)
            ListenWhileOn(() => player.onPlayerDailyPackUpdated += OnPlayerDailyPackUpdated, () => player.onPlayerDailyPackUpdated -= OnPlayerDailyPackUpdated);
    }

    /// Prepares the panel for a new offer. Called once for each offer.
    protected virtual void Setup(T offer) { }

    /// Updates the parts of the offer's panel that can change while it is visible, such as the texts and the purchase button.
    protected abstract void Show(T offer);

    protected abstract bool IsAbout(T shown, Offer offer);
    protected void Buy(IAPBase item) => offerClicked?.Invoke(item);

    protected void Refresh()
    {
        if (ViewModel is null) return;
        Show(ViewModel);
        ShowGift();
    }

    void OnPlayerDailyPackUpdated(string packId)
    {
        if (ViewModel is IOfferPanelViewModelHolder { Current: { } offer }) offer.RefreshRewardPack();
        Refresh();
    }

    void ShowGift()
    {
        var index = giftButtons.Count > 0 && ViewModel is { HasActiveGift: true, ExtraGiftData: { } gift }
            ? Math.Clamp(gift.giftPositionIndex, 0, giftButtons.Count - 1) : -1;
        foreach (var (i, button) in giftButtons.Index()) button.Object.SetActive(i == index);
    }

    void CollectGift(Button parcel)
    {
        if (gifts.TryCollectGift(ViewModel) is { } gift)
            QuickRewardCell.LoadQuickReward(gift, this, parcel.Object.Position + new System.Numerics.Vector2(0, Object.Size.Y / 2));
    }
}
