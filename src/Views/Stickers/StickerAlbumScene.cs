/*
 * Creates the objects of the sticker album once and hands them to a StickerAlbumView. Objects that
 * look the same in both layouts get their place at creation, while Arrange places the rest each
 * time LowerPart reports a change. The scrolling list belongs to the lower part; the panel with
 * the packs, the hint and the foot belong to the upper one.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Art;
using Game.Bars;
using Game.Characters;
using Game.Currencies;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Rewards;
using Game.Widgets.Badges;
using Game.Widgets.Timers;

namespace Game.Stickers;

public static class StickerAlbumScene
{
    public const string Name = "StickerAlbumScene";

    /// <summary>
    /// HeadBottom is where the list begins below the head, given to LowerPart as a negative height.
    /// FootHeight is kept free below the list and also positions the hint and the panel.
    /// </summary>
    const float HeadBottom = 496, FootHeight = 130;

    /// The rarities of the packs in the pile, how far they lie from its middle, and how they lean. The last one lies on top.
    internal static readonly (ObjectRarity Rarity, float X, float Angle)[] Pile =
        [(ObjectRarity.Uncommon, -58, 16), (ObjectRarity.Epic, 58, -16), (ObjectRarity.Rare, 0, 0)];

    [Scene(Name)]
    public static StickerAlbumView Build(SceneObject root)
    {
        root.Fill();
        root.Paint(new AlbumGround()).Solid().Fill();
        var lower = root.Child("Lower");
        var view = lower.Viewport();
        var list = view.Child("Page").Top(720, 0).Scrolls();
        var scene = root.Child("Scene");
        var panel = scene.Frame();
        var pile = panel.Child("Packs");
        // Created in the order of Pile, since Arrange pairs the images with their places by index.
        Painting[] packs = [.. Pile.Select(pack => pile.Child("Pack").Add(new Painting()).Turned(pack.Angle))];
        var progress = panel.Text("", Letters.Strong(27)).AutoSize(20).Aligned(Align.Start);
        var bar = panel.ProgressBar(BarColor.Prize, 0);
        var open = panel.ActionButton("Stickers.OpenOnePack", Palette.Yellow, textSize: 46);
        open.Object.Name = "OpenPacks";
        var more = panel.ActionButton("General.GetMore", Palette.Green, textSize: 40);
        // Starts 8 units below the upper edge of the foot. The foot is created afterwards and so
        // covers this strip.
        var hint = scene.Paint(new TagPlate(Palette.Yellow)).Bottom(660, 50, y: FootHeight - 8).Hidden();
        var foot = scene.Child("Foot").Bottom(720, FootHeight);
        var parts = root.Add(new LowerPart
        {
            Upper = scene,
            UpperReach = float.MaxValue,
            Lower = lower,
            Height = -HeadBottom,
            Share = 1,
            FreeBelowAside = 0,
            ShareAside = .9f,
        });
        // The panel, the pile, the progress and the two large buttons have no place yet; they get
        // it only when Arrange runs.
        parts.Changed += Arrange;
        // Two buttons of 335, margins of 18 and a gap of 14 between them fill the foot's width of
        // 720.
        var joker = foot.ActionButton("", Palette.Purple, textSize: 32).BottomLeft(335, 96, x: 18, y: 20);
        var dust = foot.ActionButton("", Palette.Blue, textSize: 32).BottomRight(335, 96, x: -18, y: 20);
        (joker.Object.Name, dust.Object.Name) = ("Jokers", "StarDust");
        return root.Add(new StickerAlbumView
        {
            closeButton = root.BackButton(),
            topPanel = root.Purse(right: [TopPanelCurrency.StickerStarDust, TopPanelCurrency.StickerJokers]),
            titlePlace = scene.Child("TitlePlace").Head(0),
            goalText = scene.Text("", Letters.Bright(25)).AutoSize(17).Top(660, 36, y: 184),
            timer = panel.Child("Time").TopRight(164, 44, x: -122, y: 20).Countdown().Right().Shrinks(),
            packImages = packs,
            pileBadge = pile.Child("Count").Fill(inset: 26).Badges(),
            progressText = progress,
            progressBar = bar,
            albumReward = panel.EmptyRewardCell(92).TopRight(x: -26, y: 20),
            openButton = open,
            getMoreButton = more,
            listContent = list,
            jokerHint = hint.Object,
            jokerHintText = hint.Text("", Letters.Strong(26)).AutoSize(16).Fill(sides: 16, ends: 2),
            jokerPill = joker,
            jokerBadge = joker.Badges(),
            dustPill = dust,
            vaultBadge = dust.Badges(),
        });

        // Beside the sets the packs lie large above their panel.
        void Arrange(bool isAside)
        {
            // Beside the sets, the foot is not below the list, so the list may use the full
            // height.
            view.Tall(720, bottom: isAside ? 0 : FootHeight);
            // The area of the bar and buttons within the panel, which is 688 wide. When the pile
            // lies inside the panel, the area starts at 306, right of the pile, which ends at 14 +
            // 290 = 304.
            var (left, width) = isAside ? (28, 640) : (306, 360);
            if (isAside) panel.Bottom(688, 258, y: FootHeight + 14);
            else panel.Top(688, 258, y: 226);
            // Twice as large, the pile is 440 high; the offset of -450 lifts it out of the panel
            // and leaves a gap of 10 above it.
            if (isAside) pile.Top(2 * 290, 2 * 220, y: -2 * 220 - 10);
            else pile.Left(290, 220, x: 14, y: 4);
            var size = isAside ? 2 : 1;
            // Size and distance grow together, so the overlap keeps its proportions: an outer pack
            // lies 58 from the middle at size 184, or 116 at size 368.
            foreach (var (pack, place) in packs.Zip(Pile)) pack.Center(184 * size, 184 * size, x: place.X * size);
            progress.TopLeft(110, 40, x: left + 2, y: 22);
            bar.TopLeft(width - 60, 38, x: left, y: 72);
            // Both buttons take the same place, so the view must show only one of them at a time.
            open.BottomRight(width, 104, x: -24, y: 28);
            more.BottomRight(width, 104, x: -24, y: 28);
        }
    }
}
