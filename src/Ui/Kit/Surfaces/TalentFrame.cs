/*
 * Draws an octagonal plate with a second one below it as its thickness, then three nested discs in
 * colours that depend on the state. Octagon and Disc both take the radius from the width, so the
 * frame is meant for square areas.
 */
using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// The octagonal frame of a talent.
sealed record TalentFrame(TalentFrameState State) : WidgetSprite
{
    const int Corners = 8;

    protected override float Reach => 10;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        RgbColor rgbColor = State switch
        {
            TalentFrameState.Chosen => 0xFFB52E,
            TalentFrameState.Free => 0x6FCB3D,
            TalentFrameState.Missed
            => 0x6B5A9A,
            _ => 0x5D5278
        };
        RgbColor centerColor = State switch { TalentFrameState.Chosen => 0xFFF0C0, TalentFrameState.Free => 0xE2F8CC, _ => rgbColor.Dark(.12) };
        var radius = size.Width / 2;
        // For a radius of 100 this is about 7.6, so the first disc just touches the octagon's
        // sides.
        var atSides = radius * (1 - MathF.Cos(MathF.PI / Corners));     // the distance from the corners to the inscribed circle
        // Lies 9 lower than the seat, so that only its lower part shows, as a dark rim.
        using var edge = Octagon(radius, radius + 9, radius);
        using var seat = Octagon(radius, radius, radius);
        painter.Fill(edge, RgbColor.Ink);
        painter.Line(edge, 8, RgbColor.Ink);
        painter.Line(seat, 8, RgbColor.Ink);
        // Comes after the outlines and covers their inner half, which leaves 4 of ink around the
        // seat.
        painter.Fill(seat, rgbColor.Dark(.12));
        painter.Fill(Disc(radius, atSides), rgbColor);
        painter.Fill(Disc(radius, atSides + 10), rgbColor.Dark(.3));
        // Lowered by 3 within a dark ring of 4, which makes that ring 7 wide at the top and 1 at
        // the bottom, like a hollow.
        painter.Fill(Disc(radius, atSides + 14).Lower(3), centerColor);
    }

    static RoundedRect Disc(float radius, float inset) => new RoundedRect(new SKSize(2 * radius, 2 * radius), radius).Inset(inset);

    static SKPath Octagon(float x, float y, float radius)
    {
        using var builder = new SKPathBuilder();
        builder.AddPoly([.. Enumerable.Range(0, Corners).Select(Corner)], true);
        return builder.Detach();

        SKPoint Corner(int index)
        {
            // The half step puts flat sides, not corners, at the top and bottom.
            var (sin, cos) = MathF.SinCos((index + .5f) * MathF.Tau / Corners);
            return new(x + radius * sin, y + radius * cos);
        }
    }
}
