using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Battles.Surfaces;

/// The arrow at the lower edge of the ability description.
sealed record InfoPanelPointer : WidgetSprite
{
    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        using var builder = new SKPathBuilder();
        builder.AddPoly([new(0, 0), new(size.Width, 0), new(size.Width / 2, size.Height)], true);
        using var path = builder.Detach();
        painter.Fill(path, InfoPanelBackground.Dark);
    }
}
