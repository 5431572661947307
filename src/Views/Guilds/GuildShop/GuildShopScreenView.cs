using Engine;
using Engine.Building;
using Game.Guilds.Hall;
using Game.Offers;
using Game.Offers.Panels;
using Game.Shop;
using Game.Widgets.Lists;
using Infrastructure.Wiring;

namespace Game.Guilds.GuildShop;

/// The guild shop: the coins that packs give every day, today's products, and packs to buy.
public sealed class GuildShopScreenView : Component, ISmartScrollDataProvider, IUpdate
{
    const int Head = 0, Tiles = 1, FirstPanel = 2;
    const int FramesUntilShown = 5;

    /// The scale of the guild shop's list of products, which would otherwise be too wide for the page, and the share by which the list extends beyond each
    /// side to compensate for the scale.
    const float GoodsShare = .96f, Beyond = (1 / GoodsShare - 1) / 2;

    [Inject] readonly IGuildShopManager shop = null!;
    [Inject] readonly IGuildShopDiamondPurchaseController diamondPack = null!;
    [Inject] readonly Checkout checkout = null!;
    [Inject] readonly IOfferPanelTemplateFactory panels = null!;
    readonly List<GuildDiamondsPackShopOfferPanelView> diamondPanels = [];
    SmartScroll list = null!;
    List<object> rows = [];

    public required GuildShopClaimCoinsView claimPanel { get; init; }
    public required SceneObject field { get; init; }

    public int ItemCount => rows.Count;

    public static GuildShopScreenView Build(SceneObject container)
    {
        var goods = container.Child("Goods").Fill(sides: 0, top: 132, bottom: -14 - ActiveGuildScreenScene.ListOverhang).Child("List")
            .Share(-Beyond, 1 + Beyond);
        goods.Scale = new(GoodsShare);
        return container.Add(new GuildShopScreenView
        {
            claimPanel = GuildShopClaimCoinsView.Build(container.Child("Coins").DockTop(130, left: 3, right: 3, y: 6)),
            field = goods
        });
    }

    public int TemplateIndexForItemAt(int index) => rows[index] switch
    {
        ShopItemSingleViewModel[] => Tiles,
        IBaseOfferPanelViewModel offer => FirstPanel + panels.TemplateFor(offer),
        _ => Head,
    };

    public int PoolSizeForTemplateIndex(int templateIndex) => templateIndex == Tiles ? 4 : 1;

    public float GetHeight(int index) => rows[index] switch
    {
        ShopItemSingleViewModel[] => ShopItemSingleView.Height,
        IBaseOfferPanelViewModel offer => offer.Height,
        _ => GuildShopGoodsHeader.Height,
    };

    public bool TakesWholeLine(int index) => TemplateIndexForItemAt(index) == Head;

    public void FillItem(int index, SceneObject item, int templateIndex)
    {
        if (rows[index] is ShopItemSingleViewModel[] tiles) item.Get<GoodsList.TilesRow>()!.Show(tiles);
        else if (rows[index] is IBaseOfferPanelViewModel offer) item.Get<IShopOfferPanel>()!.ShowOffer(offer, PurchaseIAP);
        else item.Get<GuildShopGoodsHeader>()!.Refresh();
    }

    /// Replaces the products of the guild shop at midnight. Not done by the countdown, since that may be scrolled out of view.
    public void Update()
    {
        if (shop.SecondsToNextRefresh == 0) shop.Refresh();
    }

    protected override void OnCreate()
    {
        list = new TemplateInstantiator<SmartScroll>(root => root.Fill()
            .SmartScroll(spacing: 20, [new(GuildShopGoodsHeader.Build), new(GoodsList.TilesRow.Build), .. panels.Templates]).Fill()).Create(field);
        (list.TopPadding, list.bottomPadding) = (4, 20 + ActiveGuildScreenScene.ListOverhang);
    }

    protected override void OnEnable()
    {
        list.Init(this, shouldRefresh: false);
        ListenWhileOn(() => shop.OnDataRefreshed += Refresh, () => shop.OnDataRefreshed -= Refresh);
        ListenWhileOn(() => shop.OnAnimateClaimCoins += claimPanel.AnimateClaimCoins, () => shop.OnAnimateClaimCoins -= claimPanel.AnimateClaimCoins);
        ListenWhileOn<ShopPurchasedSuccessfullySignal>(_ =>
        {
            shop.Refresh();
            list.Refresh(shouldResetScroll: true);                // scrolls up, since there may be coins to collect
        });
        shop.Refresh();
    }

    void Refresh()
    {
        claimPanel.Refresh();
        rows = [Head, .. shop.ViewModelItems.Chunk(GoodsList.TilesInRow), .. shop.OfferPanelViewModels];
        list.Refresh(shouldResetScroll: false);
        if (shop.ShopItemToFocusOn is not { } wanted) return;
        shop.ShopItemToFocusOn = null;
        if (rows.FindIndex(row => row is ShopItemSingleViewModel[] tiles && tiles.Any(tile => tile.Purchasable.UniqueId == wanted.Purchasable.UniqueId))
            is >= 0 and var index) list.ScrollToItem(index);
    }

    void PurchaseIAP(IAPBase item)
    {
        if (item is Offer offer && diamondPack.CanHandle(offer)) _ = Run(closed => BuyDiamondPack(offer, closed));
        else checkout.PurchaseIAP(item);
    }

    /// Buys a diamond pack. The pack's panel shows a dialog until there is a result. The dialog is also closed when the player leaves the shop, since it
    /// would otherwise block other screens.
    async Task BuyDiamondPack(Offer offer, CancellationToken closed)
    {
        list.PopulateWithVisible(diamondPanels);
        var panel = diamondPanels.Find(panel => panel.IsAwaitingPurchaseForOffer(offer));
        using var leaving = closed.Register(() => panel?.HandlePurchaseFlowCompleted(offer, isPurchased: false, isTimedOut: true));
        var (didPurchase, didTimeout) = await diamondPack.PurchaseAsync(offer, closed);
        for (var frame = 0; frame < FramesUntilShown; frame++) await Loop.Next(closed);
        panel?.HandlePurchaseFlowCompleted(offer, didPurchase, didTimeout);
        if (!didPurchase) return;
        shop.Refresh();
        list.Refresh(shouldResetScroll: true);
    }
}
