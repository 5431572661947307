using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Typography;
using SkiaSharp;

namespace Tests.Screens;

/// A large picture that consists of successive pictures of a window.
sealed class SceneSheet(Stage stage, int count, string name) : IDisposable
{
    public const float Scale = .5f;
    const int Columns = 5;
    readonly SKBitmap sheet = new((int)(stage.WindowBounds.Width * Scale) * Math.Min(count, Columns), (int)(stage.Height * Scale) * ((count - 1) / Columns + 1));
    int index;

    /// True if both corners of the element are in the window.
    public static bool IsOnStage(ISceneElement thing, Stage stage)
    {
        var (o, edge) = (thing.Object, stage.Scene.WindowSize / 2 + Vector2.One);
        return Array.TrueForAll([o.Min, o.Min + o.Size], corner => Vector2.Abs(Vector2.Transform(corner, o.World)) is var far && far.X <= edge.X && far.Y <= edge.Y);
    }

    /// True if the text doesn't fit, even in its smallest size. A single line may be higher than the label.
    public static bool Overflows(Label label)
    {
        if (label.Text == "" || label.Shortens) return false;
        var room = label.Object.Size * (label.SmallestSize > 0 ? Math.Max(1, label.Style.Size / label.SmallestSize) : 1);
        var needed = label.Wraps ? label.Measure(room.X) : label.Preferred;
        return needed.X > room.X + 1 || needed.Y > Math.Max(room.Y, label.Style.LineHeight) + label.Style.LineHeight / 4;
    }

    public void Add() => Add(stage);

    /// For a stage of a restarted game.
    public void Add(Stage stage)
    {
        using var canvas = new SKCanvas(sheet);
        canvas.Scale(Scale);
        canvas.Translate(index % Columns * stage.WindowBounds.Width - stage.WindowBounds.Left, index / Columns * stage.Height);
        canvas.ClipRect(stage.WindowBounds);
        stage.Draw(canvas);
        index++;
    }

    public void Dispose()
    {
        Picture.Save(sheet, name);
        sheet.Dispose();
    }
}
