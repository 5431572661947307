/*
 * Builds the screen on which a sticker pack is opened, as a tree of objects under the given root.
 * The layout is created first and then handed to a StickerPackReveal, whose properties receive the
 * objects that it works with. Sizes and positions shared with that class come from its own
 * constants, so that both agree on them.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Completion.Pieces;
using Game.Kit;
using Game.Kit.Surfaces;

namespace Game.Stickers;

public static class StickerRevealScene
{
    public const string Name = "StickerRevealScene";

    [SceneBuilder(Name)]
    public static StickerPackReveal Build(SceneObject root)
    {
        // Fills the window because it also serves as the tap button, so a tap needn't hit the
        // pack.
        var background = root.Paint(new Sunburst(0x5FA8F5, 0x24408F, Middle: .56f)).FillWindow();
        var page = root.Poster();
        page.CompactHeight = () => 1312;
        // Both parts lie on the same page: the pack and its glow go into the lower one, the
        // stickers into the upper one.
        var (lower, upper) = (page.Part(up: -20, scale: .8f), page.Part(up: 90));
        var glow = lower.Paint(new Glow(0xFFE9A8, .85f)).Top(640, 640, y: 890).Hidden();
        var pack = lower.Child("Pack").Add(new SpriteGraphic()).Top(StickerPackReveal.PackSize, StickerPackReveal.PackSize, y: 1050).Pops();
        return root.Add(new StickerPackReveal
        {
            tapButton = background.Touchable().PressedByEnter(),
            titlePlace = page.Child("TitlePlace").Top(680, 130, y: 70),
            packsLeft = page.Chip("album", "00 / 00", out _, out var left).Top(y: 208).Object,
            packsLeftText = left,
            glow = glow.Object,
            pack = pack,
            stage = upper.Child("Stickers").Top(0, 0, y: StickerPackReveal.Middle),
            waiting = pack.Spinner(110).Hidden().Object,
            tapHint = page.Text("Completion.Chest.Tap", TextStyles.Title(48)).AutoSize(30)
                .Bottom(660, 80, y: 80).Pulses(least: .97f, most: 1.05f, seconds: 1.4f, pause: 0).Object,
            collectButton = page.ActionButton("General.Collect", Palette.Yellow, textSize: 50).AsDefault().Bottom(448, 116, y: 56).Hidden(),
        });
    }
}
