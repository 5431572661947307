/*
 * Paints the chat's upper or lower bar as an ink band with a gradient interior laid over it;
 * IsAbove selects the shadow, the colours and where the ink stays visible.
 */
using Game.Art;
using Game.Kit;
using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Chat;

/// The background of the bar at the upper or lower edge of the chat.
sealed record ChatBarBackground(bool IsAbove) : WidgetSprite
{
    const float OutlineWidth = 7;

    protected override float Reach => 10;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var band = new RoundedRect(size, 0);
        if (IsAbove) painter.Fill(band.Lower(10), new SKColor(0x14, 0x0A, 0x24, 77));
        painter.Fill(band, RgbColor.Ink);
        // The lower bar's interior is moved down by 7, which leaves the ink visible as a line
        // along its top.
        var interior = IsAbove ? band.Without(OutlineWidth) : band.Lower(OutlineWidth);
        painter.Fill(interior, IsAbove ? Gradient.Down(Palette.Plum, 0x3A2A5E) : Gradient.Down(0x5B4490, 0x3A2A5E));
        if (!IsAbove) painter.Edge(interior, 6, (RgbColor)0x8A74C2);
    }
}
