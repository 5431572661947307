using Game.Art;
using Game.Characters;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// The frame of a hero's cell in the colour of a rarity, optionally with its gems. HasFoot adds an area for the stars.
sealed record HeroCellFrame(RgbColor Tone, bool HasFoot, ObjectRarity? Gems = null) : WidgetSprite
{
    public const float Border = 13, FootShare = .2f;

    protected override float Reach => RarityGemPainterExtensions.Reach;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var interior = painter.Frame(new(size, Math.Min(30, size.Width * .2f)), new([Tone.Light(.46), Tone], [0, .74f]));
        painter.Edge(interior, -12, Tone.Dark(.2), shrink: 7);
        painter.Edge(interior, 0, Tone.Light(.34), shrink: 7);
        var foot = size.Width * FootShare;
        if (HasFoot)
            painter.Fill(new RoundedRect(SKRect.Create(Border, size.Height - Border - foot, size.Width - 2 * Border, foot), new CornerRadii(0, 0, 16, 16)),
                Tone.Dark(.42));
        painter.Gems(Gems, size);
    }
}
