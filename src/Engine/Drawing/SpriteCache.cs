using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

/// Draws each sprite once at the screen's density, and then only copies the pixels, since the graphics chip is slow with vector paths. `capacity` is the memory
/// limit in bytes for a normal window.
public sealed class SpriteCache(Action<Exception> report, long capacity = 115_000_000)
{
    const int BandPixels = 150_000, LikeColumns = 4;

    /// A scheduler for sprites that aren't needed in this frame. It leaves some cores free for those that are.
    static readonly TaskScheduler backgroundScheduler =
        new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, Math.Max(1, Environment.ProcessorCount - 2)).ConcurrentScheduler;
    static readonly SKSamplingOptions exact = new(SKFilterMode.Nearest), smooth = new(SKFilterMode.Linear);
    readonly Dictionary<(StaticSprite Still, Vector2 Size), CachedSprite> pictures = [];
    readonly List<Task> unfinished = [];
    readonly Queue<(StaticSprite Still, Vector2 Size)> later = [];
    long used;
    int frame;
    float breadth = 1;

    /// Pixels per unit of the stage.
    public float Density { get; private set; } = 1;

    /// While true, sprites are stretched instead of drawn again, because the window is still being resized and the number of pixels per unit changes.
    public bool IsRedrawPaused { get; set; }

    public int Count => pictures.Count;

    /// The memory limit for the images of drawn sprites, in bytes. Lower for a small window, higher for a wide one, which shows more sprites.
    long MemoryLimit => (long)(capacity * Math.Min(1, Density * Density) * MathF.Sqrt(breadth));

    /// The tasks of all sprites that are still being drawn, for callers that must wait for them.
    public Task[] Unfinished
    {
        get
        {
            BeginLater();
            return [.. unfinished.Where(work => !work.IsCompleted)];
        }
    }

    /// A cache that several games in the same process share, as in tests. If null, the game only uses its own.
    public ProcessWideSpriteCache? Shared { get; set; }

    /// If true, a frame is only finished when all its sprites are drawn, as needed for a screenshot. If false, missing sprites appear in later frames, so
    /// that the game doesn't stutter.
    public bool WaitsForSprites { get; set; } = true;

    /// Called at the beginning of a frame. Removes sprites of another density, and the least recently shown ones if memory is short. The greater
    /// windowBreadth, the window's width relative to the stage's, the more memory may be used.
    public void Begin(float pixelsPerUnit, float windowBreadth = 1)
    {
        breadth = windowBreadth;
        if (IsRedrawPaused && frame > 0) pixelsPerUnit = Density;
        if (pixelsPerUnit != Density) Forget(pictures.Values, keep: 0);
        else if (used > MemoryLimit) Forget(pictures.Values.Where(cachedSprite => cachedSprite.Frame < frame).OrderBy(cachedSprite => cachedSprite.Frame),
            keep: MemoryLimit * 3 / 4);
        Density = pixelsPerUnit;
        frame++;
        unfinished.RemoveAll(work => work.IsCompleted);
    }

    /// Runs slow work of a graphic, other than drawing a sprite, on another thread.
    public Task<T> Prepare<T>(Func<T> work) => Prepare(work, TaskScheduler.Default);

    Task<T> Prepare<T>(Func<T> work, TaskScheduler scheduler)
    {
        var task = Task.Factory.StartNew(work, CancellationToken.None, TaskCreationOptions.DenyChildAttach | TaskCreationOptions.HideScheduler, scheduler);
        unfinished.Add(task);
        return task;
    }

    /// Starts drawing a sprite on another thread, so that all new ones of a frame are drawn in parallel. Sprites that load asynchronously wait for the
    /// others.
    public void Prepare(StaticSprite staticSprite, Vector2 size)
    {
        if (staticSprite.LoadsAsynchronously) later.Enqueue((staticSprite, size));
        else Find(staticSprite, size);
    }

    /// Starts drawing the sprites that load asynchronously. Called when all others have been started.
    internal void BeginLater()
    {
        while (later.TryDequeue(out var next))
            try { Find(next.Still, next.Size); }
            catch (Exception e) { report(e); }
    }

    /// True if the sprite can be drawn without delaying the frame. If not, starts drawing it, unless mayBegin is false.
    public bool IsReady(StaticSprite staticSprite, Vector2 size, bool mayBegin = true)
        => WaitsForSprites || ((mayBegin || pictures.ContainsKey((staticSprite, Narrowed(staticSprite, size))))
            && (!staticSprite.LoadsAsynchronously || Find(staticSprite, size).Picture.IsCompleted));

    /// Completes when the sprite can be drawn without a delay.
    public Task Ready(StaticSprite staticSprite, Vector2 size) => Find(staticSprite, size).Picture;

    public void Draw(SKCanvas canvas, StaticSprite staticSprite, Vector2 size, SKPaint? paint = null)
        => Copy(canvas, Get(staticSprite, size), Pixels(staticSprite.Margin), paint, OmittedColumns(staticSprite, size));

    /// The sprite's pixels at the screen's density, with its margin. Repeated columns are left out.
    internal SKImage Get(StaticSprite staticSprite, Vector2 size) => Finished(Find(staticSprite, size), staticSprite, Narrowed(staticSprite, size));

    /// Copies a sprite's pixels to the canvas. The margin, in pixels, lies outside of the target rectangle. `spared` is the number of identical columns that
    /// the picture leaves out; its middle column is stretched to replace them.
    internal void Copy(SKCanvas canvas, SKImage picture, int margin, SKPaint? paint = null, int spared = 0)
    {
        var place = canvas.TotalMatrix;
        canvas.Save();
        if (place is { SkewX: 0, SkewY: 0 } && place.ScaleX == Density && place.ScaleY == Density)
        {
            canvas.SetMatrix(SKMatrix.CreateTranslation(MathF.Round(place.TransX), MathF.Round(place.TransY)));
            Put(exact);
        }
        else
        {
            canvas.Scale(1 / Density);
            Put(smooth);
        }
        canvas.Restore();

        void Put(SKSamplingOptions sampling)
        {
            if (spared == 0) canvas.DrawImage(picture, -margin, -margin, sampling, paint);
            else canvas.DrawImageNinePatch(picture, SKRectI.Create(picture.Width / 2, 0, 1, picture.Height),
                SKRect.Create(-margin, -margin, picture.Width + spared, picture.Height), sampling.Filter, paint);
        }
    }

    /// How many identical columns of a wide sprite aren't stored. An even number, so that no edge falls between two pixels.
    int OmittedColumns(StaticSprite staticSprite, Vector2 size) => staticSprite.Ends is { } ends
        ? Math.Max(0, (int)((size.X - 2 * ends) * Density) - LikeColumns) / 2 * 2 : 0;

    Vector2 Narrowed(StaticSprite staticSprite, Vector2 size) => size with { X = size.X - OmittedColumns(staticSprite, size) / Density };

    CachedSprite Find(StaticSprite staticSprite, Vector2 size)
    {
        size = Narrowed(staticSprite, size);
        if (!pictures.TryGetValue((staticSprite, size), out var cachedSprite)) pictures[(staticSprite, size)] = cachedSprite = Start(staticSprite, size);
        cachedSprite.Frame = frame;
        return cachedSprite;
    }

    CachedSprite Start(StaticSprite staticSprite, Vector2 size)
    {
        var (info, density) = (Info(staticSprite, size), Density);
        used += info.BytesSize64;
        return new()
        {
            Key = (staticSprite, size),
            Picture = Prepare(() => Shared is { } all ? all.Get(staticSprite, size, density, info.BytesSize64, Paint) : Paint(),
                staticSprite.LoadsAsynchronously ? backgroundScheduler : TaskScheduler.Default),
            Bytes = info.BytesSize64,
        };

        SKImage Paint() => SpriteCache.Paint(staticSprite, size, info, density);
    }

    SKImage Finished(CachedSprite cachedSprite, StaticSprite staticSprite, Vector2 size)
    {
        try
        {
            return cachedSprite.Picture.GetAwaiter().GetResult();
        }
        catch (Exception e)
        {
            report(e is AggregateException { InnerException: { } cause } ? cause : e);
            cachedSprite.Picture = Task.FromResult(Paint(new MissingSprite($"{staticSprite}"), size, Info(staticSprite, size), Density));
            return cachedSprite.Picture.Result;
        }
    }

    /// Draws a sprite into memory. Large ones are split into bands that are drawn in parallel.
    static SKImage Paint(StaticSprite staticSprite, Vector2 size, SKImageInfo info, float density)
    {
        var margin = MathF.Ceiling(staticSprite.Margin * density);
        return ParallelRasterizer.Paint(info, bands: Math.Clamp(info.Width * info.Height / BandPixels, 1, Environment.ProcessorCount), canvas =>
        {
            canvas.Translate(margin, margin);
            canvas.Scale(density);
            staticSprite.Draw(canvas, size);
        });
    }

    /// The sprite's size in pixels, at least one pixel, since bars and lists may be empty.
    SKImageInfo Info(StaticSprite staticSprite, Vector2 size)
    {
        var margins = 2 * Pixels(staticSprite.Margin);
        var (width, height) = (Math.Max(1, Pixels(size.X) + margins), Math.Max(1, Pixels(size.Y) + margins));
        return new(width, height, ParallelRasterizer.Colors, staticSprite.IsOpaque ? SKAlphaType.Opaque : SKAlphaType.Premul);
    }

    int Pixels(float units) => (int)MathF.Ceiling(units * Density);

    void Forget(IEnumerable<CachedSprite> spare, long keep)
    {
        foreach (var cachedSprite in spare)
        {
            if (used <= keep) return;
            pictures.Remove(cachedSprite.Key);
            used -= cachedSprite.Bytes;
            cachedSprite.Picture.ContinueWith(done => done.Result.Dispose(), TaskContinuationOptions.OnlyOnRanToCompletion);
        }
    }

    sealed class CachedSprite
    {
        public required (StaticSprite Still, Vector2 Size) Key { get; init; }
        public required Task<SKImage> Picture { get; set; }
        public required long Bytes { get; init; }

        /// The last frame in which the sprite was shown.
        public int Frame { get; set; }
    }
}
