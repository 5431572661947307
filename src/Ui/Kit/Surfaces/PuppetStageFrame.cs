using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// The wooden frame of the puppet stage on which advertisements are played, with two posts and a wide base.
sealed record PuppetStageFrame(float Post, float Foot) : WidgetSprite
{
    static readonly RgbColor wood = 0xB9774A, gold = 0xFFC53D;

    protected override void Draw(SurfacePainter pen, SKSize size)
    {
        var (post, foot) = (Post / StageUnits, Foot / StageUnits);
        DrawBoard(pen, new(0, 0, post, size.Height - foot / 2));
        DrawBoard(pen, new(size.Width - post, 0, size.Width, size.Height - foot / 2));
        var plinth = new SKRect(-6, size.Height - foot, size.Width + 6, size.Height);
        DrawBoard(pen, plinth);
        for (var i = 1; i < 6; i++)
        {
            var x = plinth.Left + plinth.Width * i / 6;
            using var gap = SurfacePainter.Path($"M{x} {plinth.Top + 14}L{x} {plinth.Bottom - 14}");
            pen.Line(gap, 4, wood.Dark(.35));
        }
        pen.Icon("star", size.Width / 2, plinth.MidY, foot * .7f);
        foreach (var x in (float[])[post / 2, size.Width - post / 2])
            pen.Frame(new(SKRect.Create(x - 13, plinth.MidY - 13, 26, 26), 13), Gradient.Face(gold), 4);
    }

    static void DrawBoard(SurfacePainter pen, SKRect place)
    {
        var room = pen.Frame(new(place, 20), new Gradient([wood.Light(.2), wood, wood.Dark(.18)]));
        pen.Edge(room, 7, SKColors.White.WithAlpha(80));
        pen.Edge(room, -8, wood.Dark(.3));
    }
}
