using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Kit;
using Game.Rewards;
using Game.Screens;
using Game.Stickers.Opening;
using Game.Tutorials;
using Game.Widgets.Badges;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Stickers;

/// The sticker album of the season: packs to open, and the sets or the page of one set.
public sealed partial class StickerAlbumTabView : Component, IUpdate
{
    const int HOME = -1;

    [Inject] readonly IStickerAlbumManager albumManager = null!;
    [Inject] readonly IStickerPackOpener packOpener = null!;
    [Inject] readonly IIntroTutorialManager introductions = null!;
    [Inject] readonly Keyboard keyboard = null!;

    int openSetId = HOME;
    bool isStale;

    /// Raised when the sticker album was updated, so that the badge for collectable rewards must be checked again.
    public event Action? Changed;

    /// Raised when the player switches between the overview of the sticker album and the page of a sticker set.
    public event Action? PageChanged;

    public required Label titleText { get; init; }
    public required Label goalText { get; init; }
    public required IReadOnlyList<SpriteGraphic> packImages { get; init; }
    public required PanelNotificationController pileBadge { get; init; }
    public required ProgressBar progressBar { get; init; }
    public required RewardCell albumReward { get; init; }
    public required ActionButton openButton { get; init; }
    public required ActionButton getMoreButton { get; init; }
    public required SceneObject listContent { get; init; }
    public required SceneObject jokerHint { get; init; }
    public required Label jokerHintText { get; init; }
    public required ActionButton jokerPill { get; init; }
    public required PanelNotificationController jokerBadge { get; init; }
    public required ActionButton dustPill { get; init; }
    public required PanelNotificationController vaultBadge { get; init; }

    public bool IsOnSetPage => openSetId != HOME;

    StickerAlbumConfigObject? Album => albumManager.ActiveAlbum;
    bool IsFocused => IsOn && Object.GetInParents<PresentableScreen>() is { IsFocused: true };

    /// Returns from the page of a sticker set to the album's overview. False if the overview is already shown.
    public bool TryGoBack()
    {
        if (packOpener.IsOpening) return true;
        if (!IsOnSetPage) return false;
        OpenSet(HOME);
        return true;
    }

    public void Update()
    {
        if (keyboard.PageStep is not 0 and var step && IsFocused && IsOnSetPage) StepSet(step);
        if (isStale) Refresh();
    }

    public void OpenSet(int setId)
    {
        var wasOnSetPage = IsOnSetPage;
        openSetId = setId;
        Refresh();
        listContent.Get<Scroll>()!.Normalized = new(0, 1);
        if (IsOnSetPage != wasOnSetPage) PageChanged?.Invoke();
    }

    protected override void OnCreate()
    {
        openButton.Clicked += HandleOpenClicked;
        getMoreButton.Clicked += HandleGetMoreClicked;
        jokerPill.Clicked += HandleJokerPillClicked;
        dustPill.Clicked += ShowVault;
    }

    protected override void OnEnable()
    {
        ListenWhileOn(() => albumManager.AlbumChanged += OnAlbumChanged, () => albumManager.AlbumChanged -= OnAlbumChanged);
        Refresh();
        introductions.TryPlayTutorial(IntroTutorialType.StickerAlbum, ClaimPendingAlbumCompletion);
    }

    /// Returns from the page of a sticker set to the album's overview, so that the overview is visible when the player comes back.
    protected override void OnDisable()
    {
        var wasOnSetPage = IsOnSetPage;
        (openSetId, isPickingJoker, isClaiming) = (HOME, false, false);
        if (wasOnSetPage) PageChanged?.Invoke();
    }

    /// Called when the sticker album has changed. The view is updated later, so that several changes need only one update.
    void OnAlbumChanged(int albumId) => isStale = true;

    /// Shows the page of the next or previous sticker set. After the last one, continues with the first.
    void StepSet(int step)
    {
        if (Album is not { Sets.Count: > 0 and var count } album) return;
        var index = album.Sets.Index().FirstOrDefault(set => set.Item.Id == openSetId).Index;
        OpenSet(album.Sets[(index + step + count) % count].Id);
    }

    void Refresh()
    {
        isStale = false;
        if (Album is not { } album) return;
        albumManager.MarkNewStickersSeen(album.AlbumId);
        albumManager.TryGetSave(album.AlbumId, out var save);
        var (owned, isComplete) = (save?.DistinctOwned ?? 0, albumManager.IsAlbumComplete(album.AlbumId));
        titleText.Text = album.TitleLocKey.Translate();
        goalText.Text = (isComplete ? "Stickers.AlbumCompleteTitle" : "Stickers.AlbumRewardHint").Translate();
        progressBar.Label.Text = $"{owned}/{album.StickerCount}";
        progressBar.Part = (float)owned / album.StickerCount;
        if (album.AlbumRewards is [var prize, ..]) albumReward.LoadReward(prize, new() { shouldShowCollectedOverlay = isComplete });
        ShowPacks(album);
        ShowJokers(album, isComplete);
        ShowStarDust(album, save?.starDust ?? 0, isComplete);
        ShowPage(album, save);
        Changed?.Invoke();
    }

    void ShowPacks(StickerAlbumConfigObject album)
    {
        var pending = albumManager.GetPendingPackCount(album.AlbumId);
        foreach (var (image, place) in packImages.Zip(StickerAlbumViewBuilder.Pile))
        {
            if (album.GetPack(place.Rarity) is { } pack) image.ShowIcon(pack.Icon);
            image.Grey(pending == 0);
        }
        if (pending > 0) pileBadge.SetNumberedNotification(pending);
        else pileBadge.DisableAll();
        openButton.Object.SetActive(pending > 0);
        getMoreButton.Object.SetActive(pending == 0);
        openButton.Interactable = !packOpener.IsOpening;
        openButton.Text = pending == 1
            ? "Stickers.OpenOnePack".Translate() : "Stickers.OpenPacks".Translate(("Count", Math.Min(pending, StickerPackOpener.MAX_PACKS_PER_OPEN)));
    }

    void ShowJokers(StickerAlbumConfigObject album, bool isComplete)
    {
        var jokers = albumManager.GetJokerCount(album.AlbumId);
        if (jokers < 1 || isComplete) isPickingJoker = false;
        jokerPill.Object.SetActive(!isComplete);
        jokerPill.Text = (isPickingJoker ? "General.Cancel" : jokers < 1 ? "General.Get" : "Stickers.StarDustUse").Translate();
        jokerPill.Color = isPickingJoker ? Palette.Red : Palette.Purple;
        jokerPill.ShowAmount(album.JokerIcon, $"{jokers}/{album.MaxHeldJokers}");
        jokerBadge.SetExclamationNotification(albumManager.ShouldBadgeJokers(album.AlbumId));
        if (jokerHint.SetActiveState(isPickingJoker)) jokerHintText.Text = (IsOnSetPage ? "Stickers.JokerPickHint" : "Stickers.JokerPickSetHint").Translate();
    }

    void ShowStarDust(StickerAlbumConfigObject album, int starDust, bool isComplete)
    {
        dustPill.Object.SizeDelta = dustPill.Object.SizeDelta with { X = isComplete ? 684 : 335 };
        dustPill.Text = "Stickers.StarDustUse".Translate();
        dustPill.ShowAmount(album.StarDustIcon, isComplete ? "Stickers.StarDust".Translate(("Amount", starDust)) : $"{starDust}");
        vaultBadge.SetExclamationNotification(albumManager.ShouldBadgeVault(album.AlbumId));
    }
}
