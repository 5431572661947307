using Game.Art;
using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.LiveEvents.Deck;

/// The green background on which the cards of the event Deck of Fate lie.
sealed record CardTablePicture : WidgetSprite
{
    static readonly RgbColor green = 0x2F7D62, gold = 0xE8C66A;

    protected override void Draw(SurfacePainter pen, SKSize size)
    {
        var cloth = pen.Frame(new(size, 36), Gradient.Down(green.Light(.12), green.Dark(.16)));
        pen.Edge(cloth, 8, green.Dark(.3));
        using var outline = new SKPathBuilder();
        outline.AddRoundRect(cloth.Inset(13).ToOutline());
        using var seam = outline.Detach();
        pen.Line(seam, 3, gold.Alpha(.75), 14, 9);
    }
}
