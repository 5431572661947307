using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

sealed record StatusIconBackground(RgbColor Upper, RgbColor Lower) : WidgetSprite
{
    /// Creates the background of a status icon. Green for buffs, red for debuffs.
    public StatusIconBackground(bool isHelp) : this(isHelp ? 0x7FD65A : 0xF07A86, isHelp ? 0x3F9B3A : 0xB8324F) { }

    public StatusIconBackground(RgbColor tone) : this(tone.Light(.15), tone.Dark(.22)) { }

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var tile = painter.Frame(new(size, size.Width * .29f), Gradient.Down(Upper, Lower), border: Math.Min(size.Width * .1f, 6));
        painter.Edge(tile, 5, SKColors.White.WithAlpha(102));
    }
}
