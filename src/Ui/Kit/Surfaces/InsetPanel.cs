using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// A recessed area on a light background, for lists and for the contents of a dialog.
sealed record InsetPanel : WidgetSprite
{
    public override float? Ends => 36 * StageUnits;
    protected override float Reach => 6;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var field = new RoundedRect(size, 32);
        painter.Fill(field.Lower(4), Palette.Ivory);
        painter.Fill(field, (RgbColor)0xECD2A0);
        painter.Edge(field, 6, (RgbColor)0xCFA76D);
    }
}
