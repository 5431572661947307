using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// The background of a reward in the colour of its rarity.
sealed record RewardCellBackground(RgbColor Rarity) : WidgetSprite
{
    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var interior = painter.Frame(new(size, 30), Rarity);
        var light = new SKPoint(interior.Rect.MidX, interior.Rect.Top + interior.Rect.Height * .38f);
        var reach = SKPoint.Distance(light, new(interior.Rect.Right, interior.Rect.Bottom));
        using var background = SKShader.CreateRadialGradient(light, reach, [Rarity.Light(.5), Rarity], [0, .72f], SKShaderTileMode.Clamp);
        painter.Fill(interior, background);
        painter.Edge(interior, -12, Rarity.Dark(.16), shrink: 7);
        painter.Edge(interior, 0, Rarity.Light(.3), shrink: 7);
    }
}
