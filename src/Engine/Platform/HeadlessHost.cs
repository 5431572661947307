using Engine.Drawing;
using SkiaSharp;

namespace Engine.Platform;

/// A running scene without window and sound: steps as fast as it can, takes clicks, gives pictures.
public sealed class HeadlessHost : GameHost
{
    readonly List<Exception> errors = [];

    public HeadlessHost(float aspect = Stage.Narrowest) : this(new FakePlatformServices(), aspect) { }

    HeadlessHost(FakePlatformServices desktop, float aspect) : base(desktop)
    {
        Desktop = desktop;
        Scene.Loop.Failed += errors.Add;
        Stage.Resize(aspect);
        Scene.Run();
    }

    public FakePlatformServices Desktop { get; }
    public IReadOnlyList<Exception> Errors => errors;

    /// A press and the frame in which it arrives.
    public void Click(float x, float y)
    {
        Touches.Click(x, y);
        Run(seconds: 1 / 60.0);
    }

    public void Run(double seconds)
    {
        for (var frames = (int)Math.Ceiling(seconds * 60); frames > 0; frames--) Scene.Loop.Step(1 / 60f);
    }

    /// As long as the work takes; what it throws is thrown here.
    public void Run(Func<Task> work) => Finish(Scene.Loop.Begin(work)).GetAwaiter().GetResult();
    public T Run<T>(Func<Task<T>> work) => Finish(Scene.Loop.Begin(work)).GetAwaiter().GetResult();

    TTask Finish<TTask>(TTask running) where TTask : Task
    {
        while (!running.IsCompleted) Run(seconds: 1 / 60.0);
        return running;
    }

    /// Of the whole window.
    public SKBitmap Picture(float pixelsPerUnit = 1)
    {
        var bitmap = new SKBitmap((int)(Stage.Window.Width * pixelsPerUnit), (int)(Stage.Height * pixelsPerUnit), ParallelRasterizer.Colors,
            SKAlphaType.Premul);
        using var canvas = new SKCanvas(bitmap);
        canvas.Scale(pixelsPerUnit);
        canvas.Translate(-Stage.Window.Left, 0);
        Stage.Draw(canvas);
        return bitmap;
    }
}
