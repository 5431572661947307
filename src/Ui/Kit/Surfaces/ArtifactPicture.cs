using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// A piece of equipment in the colour of its set, optionally with the set's icon in the upper left corner. Plate is the colour of that icon's background.
sealed record ArtifactPicture(string Icon, RgbColor Main, string? Sign = null, RgbColor? Plate = null) : WidgetSprite
{
    protected override float Reach => 16;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var recolored = DrawingLibrary.Icon(Icon).Recolored(part => part switch { "main" => Main, "accent" => Main.Dark(.45), _ => null });
        painter.Icon(recolored, size.Width / 2, size.Height / 2, size.Width);
        var (corner, width) = (size.Width * .16f, size.Width * .54f);
        if (Plate is { } rgbColor) painter.Frame(new(SKRect.Create(corner - width / 2, corner - width / 2, width, width), 16), rgbColor, border: 5);
        if (Sign is not null) painter.Icon(Sign, corner, corner, size.Width * .46f);
    }
}
