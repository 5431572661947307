using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// The background of a reward in the colour of its rarity.
sealed record RewardCellBackground(RgbColor Rarity) : WidgetSprite
{
    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var room = painter.Frame(new(size, 30), Rarity);
        var light = new SKPoint(room.Rect.MidX, room.Rect.Top + room.Rect.Height * .38f);
        var reach = SKPoint.Distance(light, new(room.Rect.Right, room.Rect.Bottom));
        using var background = SKShader.CreateRadialGradient(light, reach, [Rarity.Light(.5), Rarity], [0, .72f], SKShaderTileMode.Clamp);
        painter.Fill(room, background);
        painter.Edge(room, -12, Rarity.Dark(.16), shrink: 7);
        painter.Edge(room, 0, Rarity.Light(.3), shrink: 7);
    }
}
