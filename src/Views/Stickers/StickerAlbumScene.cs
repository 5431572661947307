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

    const float HeadBottom = 496, FootHeight = 130;

    /// The rarities of the packs in the pile, how far they lie from its middle, and how they lean. The last one lies on top.
    internal static readonly (ObjectRarity Rarity, float X, float Angle)[] Pile = [(ObjectRarity.Uncommon, -58, 16), (ObjectRarity.Epic, 58, -16), (ObjectRarity.Rare, 0, 0)];

    [Scene(Name)]
    public static StickerAlbumView Build(SceneObject root)
    {
        root.Fill();
        root.Paint(new AlbumGround()).Solid().Fill();
        var list = root.Viewport().Tall(720, top: HeadBottom, bottom: FootHeight).Child("Page").Top(720, 0).Scrolls();
        var head = root.Child("Head").Top(720, HeadBottom);
        var panel = head.Frame().Top(688, 258, y: 226);
        var pile = panel.Child("Packs").Left(290, 220, x: 14, y: 4);
        var bar = panel.ProgressBar(BarColor.Prize, 0).TopLeft(300, 38, x: 306, y: 72);
        var open = panel.ActionButton("Stickers.OpenOnePack", Palette.Yellow, textSize: 46).BottomRight(360, 104, x: -24, y: 28);
        open.Object.Name = "OpenPacks";
        var more = panel.ActionButton("General.GetMore", Palette.Green, textSize: 40).BottomRight(360, 104, x: -24, y: 28);
        var hint = root.Paint(new TagPlate(Palette.Yellow)).Bottom(660, 50, y: FootHeight - 8).Hidden();
        var foot = root.Child("Foot").Bottom(720, FootHeight);
        var (joker, dust) = (foot.ActionButton("", Palette.Purple, textSize: 32).BottomLeft(335, 96, x: 18, y: 20), foot.ActionButton("", Palette.Blue, textSize: 32).BottomRight(335, 96, x: -18, y: 20));
        (joker.Object.Name, dust.Object.Name) = ("Jokers", "StarDust");
        return root.Add(new StickerAlbumView
        {
            closeButton = root.BackButton(),
            topPanel = root.Purse(right: [TopPanelCurrency.StickerStarDust, TopPanelCurrency.StickerJokers]),
            titlePlace = head.Child("TitlePlace").Head(0),
            goalText = head.Text("", Letters.Bright(25)).AutoSize(17).Top(660, 36, y: 184),
            timer = panel.Child("Time").TopRight(164, 44, x: -122, y: 20).Countdown().Right().Shrinks(),
            packImages = [.. Pile.Select(pack => pile.Child("Pack").Add(new Painting()).Center(184, 184, x: pack.X).Turned(pack.Angle))],
            pileBadge = pile.Child("Count").Fill(inset: 26).Badges(),
            progressText = panel.Text("", Letters.Strong(27)).AutoSize(20).Aligned(Align.Start).TopLeft(110, 40, x: 308, y: 22),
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
    }
}
