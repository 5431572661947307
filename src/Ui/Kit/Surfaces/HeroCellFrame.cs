using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// The frame of a hero's cell in the colour of a rarity. HasFoot adds an area for the stars.
sealed record HeroCellFrame(RgbColor Tone, bool HasFoot) : WidgetSprite
{
    public const float Border = 13, FootShare = .2f;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var interior = painter.Frame(new(size, Math.Min(30, size.Width * .2f)), new([Tone.Light(.46), Tone], [0, .74f]));
        painter.Edge(interior, -12, Tone.Dark(.2), shrink: 7);
        painter.Edge(interior, 0, Tone.Light(.34), shrink: 7);
        if (!HasFoot) return;
        var foot = size.Width * FootShare;
        painter.Fill(new RoundedRect(SKRect.Create(Border, size.Height - Border - foot, size.Width - 2 * Border, foot), new CornerRadii(0, 0, 16, 16)),
            Tone.Dark(.42));
    }
}
