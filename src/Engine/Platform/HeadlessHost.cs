using Engine.Drawing;
using SkiaSharp;

namespace Engine.Platform;

/// Runs a scene without window and sound, for tests: steps as fast as it can, takes clicks, draws pictures.
public sealed class HeadlessHost : GameContext
{
    readonly List<Exception> errors = [];

    public HeadlessHost(float aspect = Stage.MinAspect) : this(new FakePlatformServices(), aspect) { }

    HeadlessHost(FakePlatformServices desktop, float aspect) : base(desktop)
    {
        Desktop = desktop;
        Scene.Loop.Failed += errors.Add;
        Stage.Resize(aspect);
        Scene.Run();
    }

    public FakePlatformServices Desktop { get; }
    public IReadOnlyList<Exception> Errors => errors;

    /// Clicks at this point, and runs the frame that handles the click.
    public void Click(float x, float y)
    {
        Touches.Click(x, y);
        Run(seconds: 1 / 60.0);
    }

    public void Run(double seconds)
    {
        for (var frames = (int)Math.Ceiling(seconds * 60); frames > 0; frames--) Scene.Loop.Step(1 / 60f);
    }

    /// Runs frames until the work is done. Throws what the work throws.
    public void Run(Func<Task> work) => Finish(Scene.Loop.Begin(work)).GetAwaiter().GetResult();
    public T Run<T>(Func<Task<T>> work) => Finish(Scene.Loop.Begin(work)).GetAwaiter().GetResult();

    TTask Finish<TTask>(TTask running) where TTask : Task
    {
        while (!running.IsCompleted) Run(seconds: 1 / 60.0);
        return running;
    }

    /// A picture of the whole window.
    public SKBitmap Picture(float pixelsPerUnit = 1)
    {
        var bitmap = new SKBitmap((int)(Stage.WindowBounds.Width * pixelsPerUnit), (int)(Stage.Height * pixelsPerUnit), ParallelRasterizer.Colors,
            SKAlphaType.Premul);
        using var canvas = new SKCanvas(bitmap);
        canvas.Scale(pixelsPerUnit);
        canvas.Translate(-Stage.WindowBounds.Left, 0);
        Stage.Draw(canvas);
        return bitmap;
    }
}
