/*
 * Draws the active album on one screen with two states, both kept in `openSetId`: the list of
 * sets, or the page of the set with that id. Enabling the screen and moving between pages end in
 * Refresh, which reads the album manager again and updates title, progress, packs, jokers, star
 * dust and page. AlbumChanged only marks the view as stale, and the next Update does the redraw.
 * Refresh also ends joker picking once it has become pointless, so the steps that read that flag
 * have to come after ShowJokers has corrected it.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Bars;
using Game.Kit;
using Game.Players.Seasons;
using Game.Rewards;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Stickers.Opening;
using Game.Tutorials;
using Game.Widgets.Badges;
using Game.Widgets.Timers;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Stickers;

/// The album of the season: the packs that wait, and below them its nine sets or the page of one.
public sealed partial class StickerAlbumView : PresentableScreen, IUIControllerViewVoidPayload, IUpdate
{
    /// <summary>
    /// Shares the field `openSetId` with real ids, so no set may have the id -1.
    /// </summary>
    const int HOME = -1;

    [Inject] readonly IStickerAlbumManager albumManager = null!;
    [Inject] readonly IStickerPackOpener packOpener = null!;
    [Inject] readonly ISeasonManager seasons = null!;
    [Inject] readonly ITimeProvider clock = null!;
    [Inject] readonly IIntroTutorialManager introductions = null!;
    [Inject] readonly Keyboard keyboard = null!;

    int openSetId = HOME;
    bool isStale;

    public required Button closeButton { get; init; }
    public required TopPanelController topPanel { get; init; }
    public required SceneObject titlePlace { get; init; }
    public required Label goalText { get; init; }
    public required TextTimerVisuals timer { get; init; }
    public required IReadOnlyList<Painting> packImages { get; init; }
    public required PanelNotificationController pileBadge { get; init; }
    public required Label progressText { get; init; }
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

    /// From a page the way leads back to the sets.
    public override bool OnBackCloseAttempt()
    {
        // True lets the screen close. On a set's page the press is used up by the move to the
        // sets, so it takes a second one to leave.
        if (!IsOnSetPage) return true;
        OpenSet(HOME);
        return false;
    }

    public void Update()
    {
        // When StepSet opens a set, its Refresh clears `isStale`, so the next line doesn't draw
        // the same frame twice.
        if (keyboard.PageStep is not 0 and var step && IsFocused && IsOnSetPage) StepSet(step);
        if (isStale) Refresh();
    }

    public void OpenSet(int setId)
    {
        openSetId = setId;
        Refresh();
        // Comes after Refresh so that it applies to the new page. A redraw from Update doesn't
        // pass here and so doesn't send the player back to the start.
        listContent.Get<Scroll>()!.Normalized = new(0, 1);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        closeButton.Clicked += () => StackManager.HandleBackPressed();
        openButton.Clicked += HandleOpenClicked;
        getMoreButton.Clicked += HandleGetMoreClicked;
        jokerPill.Clicked += HandleJokerPillClicked;
        dustPill.Clicked += ShowVault;
        // The season is looked up on each call and not captured once, so the timer follows a
        // change of season and gets 0 when there is none.
        timer.SetRefreshMethod(() => seasons.CurrentSeason is { } season ? season.Config.EndDate.LocalSecondsUntilTimestamp(clock) : 0);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        (openSetId, isPickingJoker, isClaiming) = (HOME, false, false);
        // Changes made while the screen is off go unheard, which is why each enabling also calls
        // Refresh.
        ListenWhileOn(() => albumManager.AlbumChanged += OnAlbumChanged, () => albumManager.AlbumChanged -= OnAlbumChanged);
        // what was left of it comes by letter
        ListenWhileOn(() => seasons.OnSeasonEnded += CloseIfShowing, () => seasons.OnSeasonEnded -= CloseIfShowing);
        Refresh();
        introductions.TryPlayTutorial(IntroTutorialType.StickerAlbum, ClaimPendingAlbumCompletion);
    }

    /// Several changes at once are one to look at.
    void OnAlbumChanged(int albumId) => isStale = true;

    /// After the last set comes the first.
    void StepSet(int step)
    {
        if (Album is not { Sets.Count: > 0 and var count } album) return;
        // An id that isn't in the album yields the default pair with index 0, so stepping then
        // starts from the first set.
        var place = album.Sets.Index().FirstOrDefault(set => set.Item.Id == openSetId).Index;
        // Adding `count` keeps the remainder from going negative: with 9 sets, a step of -1 from
        // place 0 gives (0 - 1 + 9) % 9 = 8, the last set.
        OpenSet(album.Sets[(place + step + count) % count].Id);
    }

    void Refresh()
    {
        // Cleared before the work, so a change reported during the redraw sets it again and leads
        // to another one.
        isStale = false;
        if (Album is not { } album) return;
        albumManager.MarkNewStickersSeen(album.AlbumId);
        albumManager.TryGetSave(album.AlbumId, out var save);
        var (owned, isComplete) = (save?.DistinctOwned ?? 0, albumManager.IsAlbumComplete(album.AlbumId));
        ShowTitle(album.TitleLocKey.Translate());
        goalText.Text = (isComplete ? "Stickers.AlbumCompleteTitle" : "Stickers.AlbumRewardHint").Translate();
        progressText.Text = $"{owned}/{album.StickerCount}";
        // Without the cast this would be an integer division, and the bar would stay at 0 until
        // the album is full.
        progressBar.Part = (float)owned / album.StickerCount;
        if (album.AlbumRewards is [var prize, ..]) albumReward.LoadReward(prize, new() { shouldShowCollectedOverlay = isComplete });
        ShowPacks(album);
        ShowJokers(album, isComplete);
        ShowStarDust(album, save?.starDust ?? 0, isComplete);
        ShowPage(album, save);
    }

    void ShowTitle(string title)
    {
        // The object's name serves as the memory of the title last built, so the title is only
        // rebuilt when its text changes.
        if (titlePlace.Name == title) return;
        titlePlace.Name = title;
        titlePlace.Clear().SceneTitle(title);
    }

    void ShowPacks(StickerAlbumConfigObject album)
    {
        var pending = albumManager.GetPendingPackCount(album.AlbumId);
        // Images and places are paired by position, so `packImages` must have the order of Pile.
        // Zip stops at the end of the shorter list.
        foreach (var (image, place) in packImages.Zip(StickerAlbumScene.Pile))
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
        // Must come first: the label, colour and hint below, and the page drawn later, depend on
        // whether a joker is still being picked.
        if (jokers < 1 || isComplete) isPickingJoker = false;
        jokerPill.Object.SetActive(!isComplete);
        jokerPill.Text = (isPickingJoker ? "General.Cancel" : jokers < 1 ? "General.Get" : "Stickers.StarDustUse").Translate();
        jokerPill.Tone = isPickingJoker ? Palette.Red : Palette.Purple;
        jokerPill.ShowPrice(album.JokerIcon, $"{jokers}/{album.MaxHeldJokers}");
        jokerBadge.SetExclamationNotification(albumManager.ShouldBadgeJokers(album.AlbumId));
        if (jokerHint.SetActiveState(isPickingJoker)) jokerHintText.Text = (IsOnSetPage ? "Stickers.JokerPickHint" : "Stickers.JokerPickSetHint").Translate();
    }

    void ShowStarDust(StickerAlbumConfigObject album, int starDust, bool isComplete)
    {
        // The joker pill is hidden once the album is complete, and 684 is the room of two pills of
        // 335 with 14 between them.
        dustPill.Object.SizeDelta = dustPill.Object.SizeDelta with { X = isComplete ? 684 : 335 };
        dustPill.Text = "Stickers.StarDustUse".Translate();
        dustPill.ShowPrice(album.StarDustIcon, isComplete ? "Stickers.StarDust".Translate(("Amount", starDust)) : $"{starDust}");
        vaultBadge.SetExclamationNotification(albumManager.ShouldBadgeVault(album.AlbumId));
    }
}
