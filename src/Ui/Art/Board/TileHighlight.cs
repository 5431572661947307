/*
 * Draws a tile's highlight in layers: a translucent rounded box, four corner marks over it and an
 * optional icon in the middle. Use decides the colour, and together with Strength the opacity of
 * the box.
 */
using System.Numerics;
using Engine.Drawing;
using SkiaSharp;

namespace Game.Art.Board;

public enum TileHighlightKind { Move, Attack, Support, Summon, Acting, Danger, Info, Spent, Unseen }

/// How clearly a tile is highlighted. Faint: only its corners. Possible: usable after moving. AtOnce: usable from the current position. Chosen: selected, and
/// used with the next click.
public enum TileHighlightStrength { Faint, Possible, AtOnce, Chosen }

/// Shows what a tile can be used for: a colour with bright corners, and optionally an icon.
public sealed record TileHighlight(TileHighlightKind Use, TileHighlightStrength Strength = TileHighlightStrength.AtOnce, string? Sign = null) : StaticSprite
{
    const float Inset = 7, Radius = 10, SignZoom = 2 / 3f;

    /// <summary>
    /// The first matching line wins, so the order counts: Info stays at 0 even when Chosen, and a
    /// Faint Unseen is 0, not .45. A Chosen Move reaches the last line, .72.
    /// </summary>
    double Opacity => (Use, Strength) switch
    {
        (TileHighlightKind.Info, _) or (_, TileHighlightStrength.Faint) => 0,
        (TileHighlightKind.Unseen, _) => .45,
        (_, TileHighlightStrength.Possible) => .4,
        (_, TileHighlightStrength.AtOnce) => .68,
        _ => .72,
    };

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        var (rgbColor, isChosen) = (ColorOf(Use), Strength == TileHighlightStrength.Chosen);
        var room = new SKRect(Inset, Inset, size.X - Inset, size.Y - Inset);
        canvas.Fill(VectorPath.Box(room.Left, room.Top, room.Width, room.Height, Radius), rgbColor.Alpha(Opacity));
        if (Use == TileHighlightKind.Unseen) return;
        foreach (var corner in Corners(room))
        {
            // A wide dark line under a narrow bright one leaves a dark rim: (7.3 - 3.7) / 2 = 1.8
            // on each side, or 2.35 if chosen.
            canvas.Line(corner, isChosen ? 10 : 7.3f, rgbColor.Dark(.45));
            canvas.Line(corner, isChosen ? 5.3f : 3.7f, isChosen ? RgbColor.White : rgbColor.Light(.55));
        }
        if (Sign is null) return;
        // Moving the origin to the middle first keeps that point in place when scaling.
        canvas.Translate(room.MidX, room.MidY);
        canvas.Scale(SignZoom);
        DrawingLibrary.Icon(Sign).Draw(canvas, SkeletalFigure.OuterInk, SkeletalFigure.InnerInk);
    }

    static IEnumerable<VectorPath> Corners(SKRect room)
    {
        // The top left corner, with its bend at the origin. The curve spans 10 units to match
        // Radius.
        var corner = VectorPath.Data("M0 20L0 10C0 3.3 3.3 0 10 0L20 0");
        // Negative factors mirror the corner. On a tile of 100 by 92, (-1, 1) puts it at (93, 7),
        // with arms to (73, 7) and (93, 27).
        foreach (var (x, y) in new[] { (1, 1), (-1, 1), (-1, -1), (1, -1) })
            yield return corner.Scale(x, y).Move(x > 0 ? room.Left : room.Right, y > 0 ? room.Top : room.Bottom);
    }

    /// <summary>
    /// Only Info reaches the last line. Its box is transparent, so white shows just in the corners.
    /// </summary>
    static RgbColor ColorOf(TileHighlightKind use) => use switch
    {
        TileHighlightKind.Move => 0x2B9DFF,
        TileHighlightKind.Attack => 0xFF4F4F,
        TileHighlightKind.Support => 0x5FE07A,
        TileHighlightKind.Summon => 0xA45AEA,
        TileHighlightKind.Acting => 0xFFD23E,
        TileHighlightKind.Danger => 0xFF8A2E,
        TileHighlightKind.Spent => 0x8D84A8,
        TileHighlightKind.Unseen => RgbColor.Ink,
        _ => RgbColor.White,
    };
}
