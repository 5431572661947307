/*
 * Paints a row's plate in the colours that Colors picks for its state, then adds a tinted lower
 * edge and, unless the row is taken, a bright upper one.
 */
using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// The background of a list row. In states that the player can act on, it has a dark border.
sealed record RowBackground(RowState State) : WidgetSprite
{
    public override float? Ends => 46 * StageUnits;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var (face, edge) = Colors();
        // The radius is 30% of the height up to a height of 140, and 42 from there on.
        var plate = new RoundedRect(size, Math.Min(42, size.Height * .3f));
        // Frame returns the area within its border, so the edges below follow the inside of the
        // border; without one they follow the plate itself.
        if (State is RowState.Mine or RowState.Done or RowState.Locked) plate = painter.Frame(plate, face);
        else painter.Fill(plate, face);
        painter.Edge(plate, -8, edge);
        if (State != RowState.Taken) painter.Edge(plate, 5, SKColors.White.WithAlpha(153));
    }

    (Gradient Face, RgbColor Edge) Colors() => State switch
    {
        RowState.Mine => (Gradient.Down(0xFFF2B8, 0xFFD05E), 0xE09A2E),
        RowState.Done => (Gradient.Down(0xF4FBE0, 0xD6F0A8), 0xB4DA7C),
        RowState.Taken => ((RgbColor)0xD9C6A4, 0xC7B28C),
        RowState.Missing => ((RgbColor)0xFFE9DC, 0xF0B8A0),
        RowState.Locked => (Gradient.Down(0xB7AACB, 0x9588B0), 0x7F7299),
        _ => (Gradient.Down(0xFFFAF0, 0xF7E8C8), 0xECD2A0),
    };
}
