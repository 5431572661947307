/*
 * Draws the metal frame of the prestige badge in a style that depends on the avatar's shape. A
 * shield is traced as a path with three lines, each narrower than the last, while a disc or a tile
 * is made of rounded areas filled from the outside inwards around a hole. PlayerPrestigeBadgeView
 * creates the picture and takes the colour of its number from Metal.
 */
using Game.Art;
using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Profiles;

/// The frame around a player's avatar that shows how often he has started the prestige levels, which follow the normal ones: bronze for once, silver for
/// twice, and gold for more.
sealed record PrestigeFramePicture(int Prestige, AvatarShapeKind Shape) : WidgetSprite
{
    const float Wide = 9, OutlineWidth = 5;
    static readonly (RgbColor Light, RgbColor Dark)[] metals = [(0xF2B27A, 0xA8602E), (0xF4F7FF, 0x9AA6C4), (0xFFF0A0, 0xF0A020)];

    /// <summary>
    /// The prestige is clamped before it becomes an index: 1 gives index 0, 2 gives 1, and 3 or
    /// more give 2.
    /// </summary>
    public static RgbColor Metal(int prestige) => metals[Math.Clamp(prestige, 1, metals.Length) - 1].Dark;

    protected override float Reach => Wide + 2 * OutlineWidth;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var (light, dark) = metals[Math.Clamp(Prestige, 1, metals.Length) - 1];
        if (Shape == AvatarShapeKind.Shield)
        {
            const float drawnWidth = 172.5f;
            // The path is drawn in units in which the avatar is 172.5 wide, so its lines shrink
            // with it: at a width of 115 the factor is 2/3. Only the width counts, so the height
            // must keep the ratio set in PlayerAvatar.
            painter.Canvas.Scale(size.Width / drawnWidth);
            using var rim = SKPath.ParseSvgPathData("M3 9Q86-6 169 9V109Q169 159 86 190Q3 159 3 109Z");
            // The widest line comes first. The next one is 5 narrower, which leaves 2.5 of ink
            // visible on each side.
            painter.Line(rim, Wide + OutlineWidth, RgbColor.Ink);
            painter.Line(rim, Wide, dark);
            painter.Line(rim, Wide / 3, light);
            return;
        }
        var round = Shape == AvatarShapeKind.Disc ? size.Height / 2 : 30;
        using var inside = new RoundedRect(size, round).Inset(OutlineWidth).ToOutline();
        // Keeps the fills below out of the middle, where they would otherwise cover the hero. It
        // must therefore come before them.
        painter.Canvas.ClipRoundRect(inside, SKClipOperation.Difference, true);
        painter.Fill(new RoundedRect(size, round).Inset(-Wide - OutlineWidth), RgbColor.Ink);
        painter.Fill(new RoundedRect(size, round).Inset(-Wide), Gradient.Down(light, dark));
        painter.Fill(new RoundedRect(size, round).Inset(OutlineWidth / 2), RgbColor.Ink);
    }
}
