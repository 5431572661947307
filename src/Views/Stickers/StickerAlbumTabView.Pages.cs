/*
 * Rebuilds the album's scrolling page from nothing at each refresh, either as a grid of all sets
 * or as the stickers of one set. ShowPage chooses by openSetId and clears the old objects together
 * with cardsById and rewardSlots. BuildSetPage and BuildSetRewards fill these two again for the
 * animations in the action handlers. Click handlers capture the state at the time of building, so
 * a change of mode needs a refresh.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Art;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Rewards;
using Game.Widgets.Badges;

namespace Game.Stickers;

/// The part of the sticker album that shows its pages: the overview of all sets, and the stickers of a set.
partial class StickerAlbumTabView
{
    /// <summary>
    /// The positions use column - 1 as the distance from the middle, which centers the grid only
    /// with three columns.
    /// </summary>
    const int COLUMNS = 3, MaxRewards = 4;
    /// <summary>
    /// Three tiles and two gaps take 3 * 214 + 2 * 14 = 670 units.
    /// </summary>
    const float TileWidth = 214, TileHeight = 245, TileGap = 14, RowGap = 20, Rim = 14;
    /// <summary>
    /// Three cards and two gaps take 640 of the page's 688 units.
    /// </summary>
    const float PageWidth = 688, PageHead = 104, CardWidth = 200, CardGap = 20, RewardCellSize = 66, CountWidth = 96;

    /// <summary>
    /// The cards of the open set by sticker id; empty on the overview.
    /// </summary>
    readonly Dictionary<int, SceneObject> cardsById = [];
    /// <summary>
    /// The reward cells of the open set, in the order of its rewards. They are the starting places
    /// when claimed rewards are animated.
    /// </summary>
    readonly List<SceneObject> rewardSlots = [];

    void ShowPage(StickerAlbumConfigObject album, StickerAlbumSaveData? save)
    {
        listContent.Clear();
        cardsById.Clear();
        rewardSlots.Clear();
        // If the album has no set with this id, the overview is shown instead.
        if (IsOnSetPage && album.GetSet(openSetId) is { } set) BuildSetPage(album, save, set);
        else BuildHome(album);
    }

    void BuildHome(StickerAlbumConfigObject album)
    {
        // Needed when an unknown set id led here; IsOnSetPage would otherwise stay true on the
        // overview.
        openSetId = HOME;
        foreach (var (index, set) in album.Sets.Index())
        {
            // The fifth set, with index 4, comes to row 1 and column 1: x is 0, the middle, and y
            // is 14 + 265 = 279.
            var (row, column) = Math.DivRem(index, COLUMNS);
            BuildSetTile(album, set).Top(TileWidth, TileHeight, x: (TileWidth + TileGap) * (column - 1), y: Rim + (TileHeight + RowGap) * row);
        }
        SetPageHeight(RowsOf(album.Sets.Count), TileHeight + RowGap, ends: 2 * Rim);
    }

    SpriteGraphic BuildSetTile(StickerAlbumConfigObject album, StickerSetData set)
    {
        var (owned, total) = (albumManager.GetOwnedInSet(album.AlbumId, set.Id), set.Stickers.Count);
        var isComplete = owned == total;
        var tile = listContent.Paint(new StickerSetCoverPicture(set.Cover, isComplete)).Center(TileWidth, TileHeight);
        tile.Object.Name = $"Set{set.Id}";
        tile.Paint(new CaptionBackground()).Top(182, 36, y: 15).Text(set.TitleLocKey, TextStyles.Bright(23)).AutoSize(13).Fill(sides: 8, ends: 0);
        tile.ProgressBar(isComplete ? BarColor.Ally : BarColor.Experience, (float)owned / total, $"{owned}/{total}", textSize: 22).Bottom(182, 32, y: 14);

        if (albumManager.IsSetClaimable(album.AlbumId, set.Id)) tile.GiftBadge().TopLeft(x: -8, y: -12);
        // The mark for unseen stickers takes precedence over the tick of a complete set.
        if (albumManager.SetHasUnseen(album.AlbumId, set.Id)) tile.Badges().SetExclamationNotification();
        else if (isComplete) tile.Icon("tick", 54).TopRight(x: 8, y: -12);
        // Only fades the tile. It stays clickable, and its handler explains why the set cannot be
        // picked.
        if (isComplete && isPickingJoker) tile.Object.Add(new Group { Alpha = .55f });
        tile.Clickable().Clicked += () => HandleSetTileClicked(set.Id, tile.Object);
        return tile;
    }

    void BuildSetPage(StickerAlbumConfigObject album, StickerAlbumSaveData? save, StickerSetData set)
    {
        var rows = RowsOf(set.Stickers.Count);
        var cardHeight = CardWidth * CardPanelElements.StickerShape;
        // The panel starts at half a rim and its height includes one rim; the page below counts
        // two, so half a rim remains under the panel.
        var panel = listContent.Scenery(set.Cover.Land).Top(PageWidth, PageHead + rows * (cardHeight + CardGap) + Rim, y: Rim / 2);
        panel.Object.Name = $"Set{set.Id}";
        // While a joker is picked, the page is longer by the hint's height, so that the last row
        // can be scrolled clear of the hint.
        SetPageHeight(rows, cardHeight + CardGap, ends: PageHead + 2 * Rim + (isPickingJoker ? StickerAlbumViewBuilder.HintHeight : 0));

        // Built before the title because its width limits the title's: two rewards take 96 + 10 +
        // 2 * 72 = 250, which leaves 688 - 250 - 172 = 266.
        var rewardsWidth = BuildSetRewards(panel, album, set);
        panel.PageArrow(isNext: false).TopLeft(x: 10, y: 12).Clicked += () => StepSet(-1);
        panel.PageArrow(isNext: true).TopRight(x: -10, y: 12).Clicked += () => StepSet(1);
        panel.Text(set.TitleLocKey, TextStyles.Title(38)).Wrapped().AutoSize(18).TopLeft(PageWidth - rewardsWidth - 172, 80, x: 78, y: 12);

        foreach (var (index, sticker) in set.Stickers.Index())
        {
            var (row, column) = Math.DivRem(index, COLUMNS);
            // Without saved data each sticker counts as missing.
            var count = save?.GetCount(sticker.Id) ?? 0;
            var spot = panel.Child("Place").Top(CardWidth, cardHeight, x: (CardWidth + CardGap) * (column - 1), y: PageHead + (cardHeight + CardGap) * row);
            // A joker can only go to a sticker the player lacks. The click handler keeps this
            // value, which stays right because switching the mode rebuilds the page.
            var isWanted = isPickingJoker && count == 0;
            if (isWanted) spot.ChosenRing(roundness: 38).Pulses(least: 1, most: 1.05f, seconds: 1.2f, pause: 0);
            var card = spot.StickerCard(sticker, count, CardWidth);
            cardsById[sticker.Id] = card;
            if (count > 0 && albumManager.IsStickerUnseen(album.AlbumId, sticker.Id)) card.Badges().SetExclamationNotification();
            card.Face.Object.Add(new CardHoverEffect(card));
            card.Face.Clickable().Clicked += () =>
            {
                if (isWanted) HandleJokerTargetClicked(sticker.Id);
                else HandleCardClicked(new(album, set, index), card);
            };
        }
    }

    /// Shows the number of owned stickers and the rewards for completing the set. Returns the width.
    float BuildSetRewards(ISceneElement panel, StickerAlbumConfigObject album, StickerSetData set)
    {
        var isClaimable = albumManager.IsSetClaimable(album.AlbumId, set.Id);
        var owned = albumManager.GetOwnedInSet(album.AlbumId, set.Id);
        var total = set.Stickers.Count;
        var rewards = set.Rewards.Take(MaxRewards).ToList();
        var width = CountWidth + 10 + rewards.Count * (RewardCellSize + 6);
        var pill = panel.Paint(new ChipBackground()).TopRight(width, 80, x: -78, y: 12);
        pill.Object.Name = "Rewards";
        pill.Text($"{owned}/{total}", TextStyles.Bright(29) with { Color = owned == total ? Palette.Green.Light(.4) : Palette.Cream })
            .Left(CountWidth, 36, x: 6, y: 12);
        pill.Text("General.Completed", TextStyles.Bright(19)).AutoSize(11).Left(CountWidth - 12, 26, x: 12, y: -18);
        // The overlay for collected rewards needs a complete set that is no longer claimable; a
        // complete but unclaimed set shows its rewards without it.
        foreach (var (index, reward) in rewards.Index())
            rewardSlots.Add(pill.RewardCell(reward.InAlbum(album.AlbumId), RewardCellSize,
                new() { shouldShowCollectedOverlay = owned == total && !isClaimable })
                .Left(x: CountWidth + 6 + index * (RewardCellSize + 6)).Object);
        if (isClaimable)
        {
            pill.GiftBadge();
            // An extra child fills the whole pill, so a click anywhere on it claims the rewards.
            // It exists only while there is something to claim.
            pill.Child("Collect").Add(new Engine.Input.TouchArea()).Fill().Clickable().Clicked += () => HandleSetRewardsClicked(set.Id);
        }
        return width;
    }

    /// <summary>
    /// Rounds up with integers: 9 items need 3 rows, 10 need 4, and none need 0.
    /// </summary>
    static int RowsOf(int count) => (count + COLUMNS - 1) / COLUMNS;

    /// <summary>
    /// Changes only the height and keeps the width. Seven sets give 3 * 265 + 28 = 823.
    /// </summary>
    void SetPageHeight(int rows, float rowHeight, float ends) => listContent.SizeDelta = listContent.SizeDelta with { Y = rows * rowHeight + ends };
}
