using Game.Art;
using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.LiveEvents.Deck;

/// The green background on which the cards of the event Deck of Fate lie.
sealed record CardTablePicture : WidgetSprite
{
    static readonly RgbColor green = 0x2F7D62, gold = 0xE8C66A;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var cloth = painter.Frame(new(size, 36), Gradient.Down(green.Light(.12), green.Dark(.16)));
        painter.Edge(cloth, 8, green.Dark(.3));
        using var outline = new SKPathBuilder();
        outline.AddRoundRect(cloth.Inset(13).ToOutline());
        using var seam = outline.Detach();
        painter.Line(seam, 3, gold.Alpha(.75), 14, 9);
    }
}
