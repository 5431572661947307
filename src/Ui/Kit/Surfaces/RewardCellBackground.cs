/*
 * Layers a bordered cell, a radial light and two edges, and sets the gems last so that they lie on
 * top of the border.
 */
using Game.Art;
using Game.Characters;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// The background of a reward, optionally with the gems of its rarity.
sealed record RewardCellBackground(RgbColor Tone, ObjectRarity? Gems = null) : WidgetSprite
{
    protected override float Reach => RarityGemPainterExtensions.Reach;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var interior = painter.Frame(new(size, 30), Tone);
        var light = new SKPoint(interior.Rect.MidX, interior.Rect.Top + interior.Rect.Height * .38f);
        // The light is above the middle, so a lower corner is farthest from it; the plain tone is
        // already reached at 72% of that distance.
        var reach = SKPoint.Distance(light, new(interior.Rect.Right, interior.Rect.Bottom));
        using var background = SKShader.CreateRadialGradient(light, reach, [Tone.Light(.5), Tone], [0, .72f], SKShaderTileMode.Clamp);
        painter.Fill(interior, background);
        // This edge is 7 + 12 = 19 high at the bottom. The light ring drawn next covers the outer
        // 7, which leaves 12 dark.
        painter.Edge(interior, -12, Tone.Dark(.16), shrink: 7);
        painter.Edge(interior, 0, Tone.Light(.3), shrink: 7);
        painter.Gems(Gems, size);
    }
}
