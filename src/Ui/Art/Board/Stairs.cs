using System.Numerics;
using SkiaSharp;

namespace Game.Art.Board;

/// Stairs on a tile. Upwards is the direction in which they rise: (0, 1) is the far side, (1, 0) the right one. Rise is the height of the top step, in the
/// same unit as the size of the tile.
public sealed record Stairs(Vector2 Upwards, float Rise)
{
    const int Steps = 4;
    const float Inset = 3, Margin = 11, Radius = 5, OutlineWidth = 3;

    public void Draw(SKCanvas canvas, Vector2 size, Terrain terrain)
    {
        var stone = terrain.Top.Mix(0xEADAC4, .7);

        // Steps are drawn from back to front.
        var steps = Enumerable.Range(0, Steps);
        foreach (var step in Upwards.Y > 0 ? steps.Reverse() : steps)
        {
            var (tread, height) = (Tread(step, size), Rise * (step + 1) / Steps);
            var body = VectorPath.Box(tread.Left, tread.Top - height, tread.Width, tread.Height + height, Radius);
            canvas.Fill(body, stone.Dark(.36));
            canvas.Fill(VectorPath.Box(tread.Left, tread.Top - height, tread.Width, tread.Height, Radius), stone.Dark(.05 * (Steps - 1 - step)));
            canvas.Line(body, OutlineWidth, terrain.Earth.Dark(.35));
        }
    }

    SKRect Tread(int step, Vector2 size)
    {
        var index = Upwards.X > 0 || Upwards.Y < 0 ? step : Steps - 1 - step;
        var (width, depth) = ((size.X - 2 * Inset) / Steps, (size.Y - 2 * Inset) / Steps);
        return Upwards.X == 0
            ? SKRect.Create(Margin, Inset + index * depth, size.X - 2 * Margin, depth)
            : SKRect.Create(Inset + index * width, Margin, width, size.Y - 2 * Margin);
    }
}
