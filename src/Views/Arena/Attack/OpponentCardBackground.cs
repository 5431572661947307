using Game.Art;
using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Arena.Attack;

/// The background of an opponent's card: beige, or after a battle green for a victory and red for a defeat. In the raids arena, the title has the colour of
/// the hero class whose tower is attacked.
sealed record OpponentCardBackground(BattleResult Result, RgbColor? Title = null) : WidgetSprite
{
    const float TitleHeight = 88;

    protected override float Reach => 12;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var (upper, lower, edge) = Result switch
        {
            BattleResult.Win => (0xB9E08A, 0x8CC45E, 0x6FA346),
            BattleResult.Lose => (0xFFC9B4, 0xF0A08C, 0xCC7264),
            _ => (0xFFFAF0, 0xF4E0B8, 0xDFC08C),
        };
        var card = new RoundedRect(size, 50);
        painter.Fill(card.Lower(9), new SKColor(40, 14, 40, 89));
        var paper = painter.Frame(card, Gradient.Down(upper, lower));
        painter.Edge(paper, -10, (RgbColor)edge);
        if (Title is { } rgbColor) DrawTitle(painter.Canvas, paper, rgbColor);
        painter.Edge(paper, 6, SKColors.White.WithAlpha(204));
    }

    static void DrawTitle(SKCanvas canvas, RoundedRect paper, RgbColor color)
    {
        using var outline = paper.ToOutline();
        using var paint = new SKPaint { Color = color.Light(.6) };
        canvas.Save();
        canvas.ClipRoundRect(outline, SKClipOperation.Intersect, true);
        canvas.DrawRect(SKRect.Create(paper.Rect.Left, paper.Rect.Top, paper.Rect.Width, TitleHeight), paint);
        canvas.Restore();
    }
}
