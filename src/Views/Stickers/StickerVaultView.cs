using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Art;
using Game.Bars;
using Game.Completion;
using Game.Currencies;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Players.Seasons;
using Game.Rewards;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Stickers;

/// Sells rewards for star dust, which the player gets for duplicate stickers. The price of each row is its button.
public sealed class StickerVaultView : ModalPopup, IUIControllerView<StickerAlbumConfigObject>
{
    internal const float RowWidth = 592, RowHeight = 144;
    const int MaxCells = 3;

    /// After a purchase, clicks are ignored for this time in seconds, so that a double click doesn't buy twice.
    const double CooldownSeconds = .6;

    [Inject] readonly IStickerVault vault = null!;
    [Inject] readonly IStickerAlbumManager albums = null!;
    [Inject] readonly ISeasonManager seasons = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;
    [Inject] readonly ICompletionScreenPayloadCreator payloads = null!;

    StickerAlbumConfigObject album = null!;
    bool isStale;
    double cooldownEnd;

    public required SceneObject dialog { get; init; }
    public required SceneObject rows { get; init; }

    public void UpdatePayload(StickerAlbumConfigObject payload) => album = payload;

    public override void ReloadScreenData() => Build();

    protected override void OnEnable()
    {
        ListenWhileOn(() => albums.AlbumChanged += OnAlbumChanged, () => albums.AlbumChanged -= OnAlbumChanged);
        // star dust is converted into gold at the end of a season
        ListenWhileOn(() => seasons.OnSeasonEnded += CloseIfShowing, () => seasons.OnSeasonEnded -= CloseIfShowing);
    }

    protected override void OnScreenStop() => rows.Clear();

    void OnAlbumChanged(int albumId) => BuildSoon();

    /// Rebuilds the list of rewards that the player can buy with star dust, the currency that he gets for duplicate stickers. Waits until the animation of
    /// the clicked button has ended.
    void BuildSoon()
    {
        if (isStale) return;
        isStale = true;
        _ = Run(async token =>
        {
            try { await Loop.Delay(.15, unscaled: true, token); }
            finally { isStale = false; }
            Build();
        });
    }

    void Build()
    {
        rows.Clear();
        foreach (var offer in album.VaultOffers) BuildOfferRow(offer);
        dialog.SizeDelta = dialog.SizeDelta with { Y = StickerVaultScene.HeightFor(album.VaultOffers.Count) };
    }

    void BuildOfferRow(StickerVaultOfferData offer)
    {
        var row = rows.Card().Top(RowWidth, RowHeight);
        row.Object.Name = $"VaultOffer{offer.Id}";
        row.Paint(new Glow(RgbColor.Parse(offer.GlowColor), .95f)).Left(152, 152, x: 8);
        row.Icon(offer.Icon, 112).Left(x: 28);
        row.Text(offer.TitleLocKey, TextStyles.Strong(30)).AutoSize(18).Aligned(Align.Start).TopLeft(400, 40, x: 172, y: 8);
        foreach (var (index, reward) in offer.Rewards.Take(MaxCells).Index())
            row.RewardCell(reward.InAlbum(album.AlbumId), size: 76).BottomLeft(x: 172 + 84 * index, y: 14);

        var status = vault.GetStatus(album.AlbumId, offer.Id);
        var isSoldOut = status == StickerVaultStatus.SoldOut;
        var button = isSoldOut ? row.ActionButton("Stickers.VaultSoldOut", Palette.Green, textSize: 26)
            : row.ActionButton("", Palette.Green, textSize: 32, icon: album.StarDustIcon, price: offer.Cost.InFull());
        button.BottomRight(184, 76, x: -18, y: 16).Interactable = status == StickerVaultStatus.Available;
        button.Clicked += () => HandleBuyClicked(offer);
    }

    void HandleBuyClicked(StickerVaultOfferData offer)
    {
        if (Loop.UnscaledTime < cooldownEnd) return;
        cooldownEnd = Loop.UnscaledTime + CooldownSeconds;
        var purchase = vault.Buy(album.AlbumId, offer.Id);
        if (!purchase.IsSuccess) BuildSoon();
        else if (purchase.PaidRewards.Count > 0)
            signals.TryFire(new ShowCompletionScreenSignal(payloads.CreatePayloadForRewards(purchase.PaidRewards, offer.TitleLocKey.Translate())));
    }
}

public static class StickerVaultScene
{
    public const string Name = "StickerVaultScene";

    const float Head = 122, Foot = 30, Spacing = 8, Ends = 6, MaxHeight = 920;

    /// The height of the dialog in which the player buys rewards for star dust, for this number of rewards. It is limited, so that longer lists scroll.
    internal static float HeightFor(int rows) => Math.Min(MaxHeight, Head + Foot + 2 * Ends + Math.Max(1, rows) * (StickerVaultView.RowHeight + Spacing));

    [SceneBuilder(Name)]
    public static StickerVaultView Build(SceneObject root)
    {
        var backdrop = root.BlurBehind();
        root.CurrencyPanel(left: [TopPanelCurrency.StickerStarDust], right: [TopPanelCurrency.Diamond, TopPanelCurrency.Gold]);
        var dialog = root.Dialog("Stickers.VaultTitle", width: 660, height: MaxHeight);
        dialog.Icon("star-dust", 56).TopLeft(x: 46, y: 66);
        dialog.Text("Stickers.VaultHint", TextStyles.Body(26)).AutoSize(18).Top(490, 40, x: 34, y: 76);
        var list = dialog.Viewport().FullHeight(620, top: Head, bottom: Foot).Column(Spacing, Ends).Scrolls();
        return root.Add(new StickerVaultView
        {
            background = backdrop.Touchable(),
            closeButton = dialog.CloseButton(),
            dialog = dialog.Object,
            rows = list.Object
        });
    }
}
