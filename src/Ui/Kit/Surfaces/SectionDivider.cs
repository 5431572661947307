using SkiaSharp;

namespace Game.Kit.Surfaces;

/// A line after the title of a section, or between two sections.
sealed record SectionDivider(SKColor? Color = null) : WidgetSprite
{
    protected override void Draw(SurfacePainter painter, SKSize size)
        => painter.Fill(new RoundedRect(size, size.Height / 2), Color ?? SKColors.White.WithAlpha(56));
}
