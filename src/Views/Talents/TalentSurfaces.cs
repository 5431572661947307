using Game.Art;
using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Talents;

/// A plate with round ends, for the numbers of tiers and for required stars.
sealed record TalentNumberPlatePicture(RgbColor Tone) : WidgetSprite
{
    public static readonly RgbColor Reached = 0x6B4A2A, Ahead = 0x3A2C5C;

    protected override void Draw(SurfacePainter painter, SKSize size) => painter.Frame(new(size, size.Height / 2), Tone);
}

/// The ring around the current tier of a hero's talents. Highlighted if a talent can be unlocked.
sealed record TalentTierFramePicture(bool IsReady) : WidgetSprite
{
    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var ring = new RoundedRect(size, size.Height / 2);
        if (IsReady) painter.Fill(ring, ((RgbColor)0x8FF06A).Alpha(.16));
        painter.Edge(ring, down: 0, IsReady ? 0xA8F06A : TalentNumberPlatePicture.Ahead, shrink: 7);
    }
}

/// A path between two talents, from left to right: golden if it was taken, dotted green if it is possible.
sealed record TalentPathPicture(bool IsTaken) : WidgetSprite
{
    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        using var builder = new SKPathBuilder();
        builder.AddPoly([new(size.Height / 2, size.Height / 2), new(size.Width - size.Height / 2, size.Height / 2)], false);
        using var line = builder.Detach();
        painter.Line(line, IsTaken ? 32 : 24, RgbColor.Ink);
        if (IsTaken) painter.Line(line, 20, (RgbColor)0xFFB52E);
        if (IsTaken) painter.Line(line, 7, (RgbColor)0xFFF0B0);
        else painter.Line(line, 11, (RgbColor)0xA8F06A, 6, 20);
    }
}
