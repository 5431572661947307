using Game.Art;
using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Battles.Surfaces;

/// The shade at the upper or lower edge of a battle's screen, which makes texts readable. The lower one also hides the next wave's board below the panel.
sealed record HudEdgeShade(bool IsAbove) : WidgetSprite
{
    static readonly RgbColor night = 0x1E0E32;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        SKColor dark = night.Alpha(.75), clear = night.Alpha(0);
        var shades = IsAbove ? new Gradient([dark, clear]) : new Gradient([clear, dark, dark, night], [0, .2f, .5f, .95f]);
        painter.Fill(new RoundedRect(size, 0), shades);
    }
}
