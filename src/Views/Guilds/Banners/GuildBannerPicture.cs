/*
 * Draws a guild banner on a grid of 120 by 164 units that is scaled to the space at hand. The
 * cloth is drawn first, then its shading, clipped to the outline, then the symbol, and finally the
 * rod and its two knobs over the cloth's upper edge.
 */
using Game.Art;
using Game.Kit.Surfaces;
using Game.StaticData.Colors;
using SkiaSharp;

namespace Game.Guilds.Banners;

/// The picture of a guild banner. Keeps its proportions, whatever the available space.
sealed record GuildBannerPicture(string Outline, RgbaColor Color, string? Symbol) : WidgetSprite
{
    /// <summary>
    /// Height for each unit of width: 164 / 120, or about 1.37.
    /// </summary>
    public const float Shape = Height / Width;
    const float Width = 120, Height = 164, ClothWidth = 100, SymbolSize = 58;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        // The smaller ratio wins so that nothing is cut off: 240 by 164 gives min(2, 1) = 1 and
        // leaves 60 free on each side.
        var scale = Math.Min(size.Width / Width, size.Height / Height);
        painter.Canvas.Translate((size.Width - Width * scale) / 2, (size.Height - Height * scale) / 2);
        painter.Canvas.Scale(scale);
        painter.Canvas.Translate((Width - ClothWidth) / 2, 13);
        using var cloth = SKPath.ParseSvgPathData(Outline);
        var color = new SKColor(Color.R, Color.G, Color.B, Color.A);
        painter.Line(cloth, 9, RgbColor.Ink);
        painter.Fill(cloth, color);
        painter.Canvas.Save();
        // Restore has to come before the rod, which starts at -6 and would lose its ends to this
        // clip.
        painter.Canvas.ClipPath(cloth, SKClipOperation.Intersect, antialias: true);
        painter.Line(cloth, 25, RgbColor.Ink.Alpha(.35));
        painter.Line(cloth, 20, (RgbColor)0xFFD978);
        painter.Fill(new RoundedRect(SKRect.Create(0, 0, ClothWidth, 17), 0), RgbColor.Ink.Alpha(.26));
        painter.Canvas.Restore();
        if (Symbol is not null) painter.Icon(Symbol, ClothWidth / 2, 65, SymbolSize);
        painter.Frame(new(SKRect.Create(-6, -9, ClothWidth + 12, 14), 7), Gradient.Down(0xC98A52, 0x8A5638), border: 3.5f);
        painter.Frame(new(SKRect.Create(-10, -12, 18, 20), 9), Gradient.Down(0xFFE39A, 0xF0A92E), border: 3.5f);
        painter.Frame(new(SKRect.Create(ClothWidth - 8, -12, 18, 20), 9), Gradient.Down(0xFFE39A, 0xF0A92E), border: 3.5f);
    }
}
