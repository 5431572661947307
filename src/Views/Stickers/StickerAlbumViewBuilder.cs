using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Art;
using Game.Characters;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Rewards;
using Game.Widgets.Badges;

namespace Game.Stickers;

/// Creates the sticker album, below the tabs of its event or, in wide windows, beside them.
static class StickerAlbumViewBuilder
{
    /// The height of the hint that asks the player which missing sticker his joker should replace. While it is shown, the album's pages have this much
    /// additional space at their end.
    internal const float HintHeight = 50;

    const float HeaderHeight = 218, HeaderTop = 54, FootHeight = 110, WidePageTop = 124, Edge = 6;

    /// The sticker packs in the album's pile: rarity, horizontal position and rotation. The last one is on top.
    internal static readonly (ObjectRarity Rarity, float X, float Angle)[] Pile =
        [(ObjectRarity.Uncommon, -58, 16), (ObjectRarity.Epic, 58, -16), (ObjectRarity.Rare, 0, 0)];

    /// Creates the tab with the sticker album. `top` is its distance from the upper edge of the screen.
    public static StickerAlbumTabView Build(SceneObject root, float top)
    {
        root.Paint(new AlbumBackgroundPicture()).BlockTouches().FullHeight(0, top: top).FromEdgeToEdge();
        var (lower, scene) = (root.Child("Lower"), root.Child("Scene"));
        var sheet = lower.Paint(new PlainBackground(RgbColor.Ink)).BlockTouches().Fill();
        sheet.Paint(new AlbumBackgroundPicture()).Fill(sides: Edge / 2, ends: 0).Move(x: Edge / 2);
        var view = lower.Viewport();
        var parts = root.Add(new VerticalSplitLayout
        {
            Upper = scene,
            UpperReach = float.MaxValue,
            Lower = lower,
            Height = -top - HeaderTop - HeaderHeight - 4,
            Share = 1,
            SideBySideBottomShare = 0,
            SideBySideHeightShare = 1,
        });
        parts.Changed += isWide =>
        {
            sheet.Object.SetActive(isWide);
            view.FullHeight(720, top: isWide ? WidePageTop : 0, bottom: isWide ? 0 : FootHeight);
        };

        var desk = scene.Child("Desk");
        desk.Add(new Desk { Parts = parts, Top = top });
        var header = desk.Frame().Top(688, HeaderHeight, y: HeaderTop);
        var pile = header.Child("Packs").Left(290, 220, x: 14, y: 2);
        SpriteGraphic[] packs = [.. Pile.Select(pack => pile.Child("Pack").Add(new SpriteGraphic()).Rotated(pack.Angle).Center(176, 176, x: pack.X))];
        var open = header.ActionButton("Stickers.OpenOnePack", Palette.Yellow, textSize: 46).AsDefault().BottomRight(360, 88, x: -24, y: 24);
        open.Object.Name = "OpenPacks";
        var footer = desk.Child("Foot").Bottom(720, FootHeight);
        var joker = footer.ActionButton("", Palette.Purple, textSize: 32).BottomLeft(335, 90, x: 18, y: 12);
        var dust = footer.ActionButton("", Palette.Blue, textSize: 32).BottomRight(335, 90, x: -18, y: 12);
        (joker.Object.Name, dust.Object.Name) = ("Jokers", "StarDust");
        var hint = desk.Paint(new TagBackground(Palette.Yellow)).Bottom(660, HintHeight, y: FootHeight - 8).Hidden();
        return root.Add(new StickerAlbumTabView
        {
            titleText = desk.Text("", TextStyles.Title(42)).AutoSize(24).Top(680, 48, y: 4),
            goalText = header.Text("", TextStyles.Strong(22)).Wrapped().AutoSize(14).Aligned(Align.Start).TopLeft(240, 48, x: 314, y: 14),
            packImages = packs,
            pileBadge = pile.Child("Count").Fill(inset: 26).Badges(),
            progressBar = header.ProgressBar(BarColor.Prize, 0, textSize: 24).TopLeft(300, 36, x: 306, y: 65),
            albumReward = header.EmptyRewardCell(88).TopRight(x: -26, y: 14),
            openButton = open,
            getMoreButton = header.ActionButton("General.GetMore", Palette.Green, textSize: 40).BottomRight(360, 88, x: -24, y: 24),
            listContent = view.Child("Page").Top(720, 0).Scrolls(),
            jokerHint = hint.Object,
            jokerHintText = hint.Text("", TextStyles.Strong(26)).AutoSize(16).Fill(sides: 16, ends: 2),
            jokerPill = joker,
            jokerBadge = joker.Badges(),
            dustPill = dust,
            vaultBadge = dust.Badges(),
        });
    }

    /// Arranges the buttons and bars above and below the page of the sticker album. In wide windows, they are beside the page and enlarged.
    sealed class Desk : Component, ILayout
    {
        const float Height = HeaderTop + HeaderHeight + HintHeight + FootHeight, Most = 1.4f;

        public required VerticalSplitLayout Parts { get; init; }
        public required float Top { get; init; }

        public void LayOut()
        {
            var (free, height) = (this.WindowSize.X - Parts.Lower.Size.X * Parts.Lower.Scale.X, Object.Parent!.Size.Y - Top);
            var scale = Parts.IsSideBySide ? Math.Min(Most, Math.Min(free / 720, height / Height)) : 1;
            Object.Bottom(720, height / scale).Scale = new(scale);
        }
    }
}
