/*
 * Draws two upright boards and then a wider plinth across their feet, followed by plank gaps, a
 * star and two gold studs. DrawBoard gives all three boards the same border, wood gradient and
 * edges, so the order of calls in Draw alone decides which part covers which.
 */
using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// The wooden frame of the puppet stage on which advertisements are played, with two posts and a wide base.
sealed record PuppetStageFrame(float Post, float Foot) : WidgetSprite
{
    static readonly RgbColor wood = 0xB9774A, gold = 0xFFC53D;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var (post, foot) = (Post / StageUnits, Foot / StageUnits);
        // Ends half a foot above the lower edge, so that the plinth, drawn later, hides the post's
        // lower border.
        DrawBoard(painter, new(0, 0, post, size.Height - foot / 2));
        DrawBoard(painter, new(size.Width - post, 0, size.Width, size.Height - foot / 2));
        var plinth = new SKRect(-6, size.Height - foot, size.Width + 6, size.Height);
        DrawBoard(painter, plinth);
        // Five gaps at sixths of the width make six equal planks. The third gap is in the middle,
        // where the star is drawn over it.
        for (var i = 1; i < 6; i++)
        {
            var x = plinth.Left + plinth.Width * i / 6;
            using var gap = SurfacePainter.Path($"M{x} {plinth.Top + 14}L{x} {plinth.Bottom - 14}");
            painter.Line(gap, 4, wood.Dark(.35));
        }
        painter.Icon("star", size.Width / 2, plinth.MidY, foot * .7f);
        foreach (var x in (float[])[post / 2, size.Width - post / 2])
            painter.Frame(new(SKRect.Create(x - 13, plinth.MidY - 13, 26, 26), 13), Gradient.Face(gold), 4);
    }

    static void DrawBoard(SurfacePainter painter, SKRect place)
    {
        var interior = painter.Frame(new(place, 20), new Gradient([wood.Light(.2), wood, wood.Dark(.18)]));
        painter.Edge(interior, 7, SKColors.White.WithAlpha(80));
        painter.Edge(interior, -8, wood.Dark(.3));
    }
}
