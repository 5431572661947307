using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

/// Draws each still picture once, at the density of the screen, and then only copies it: the graphics chip never sees a path.
public sealed class SpriteCache(Action<Exception> report, long room = 115_000_000)
{
    const int BandPixels = 150_000, LikeColumns = 4;

    /// For what may come late: it leaves some cores to what a frame waits for.
    static readonly TaskScheduler behind =
        new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, Math.Max(1, Environment.ProcessorCount - 2)).ConcurrentScheduler;
    static readonly SKSamplingOptions exact = new(SKFilterMode.Nearest), smooth = new(SKFilterMode.Linear);
    readonly Dictionary<(StaticSprite Still, Vector2 Size), CachedSprite> pictures = [];
    readonly List<Task> unfinished = [];
    readonly Queue<(StaticSprite Still, Vector2 Size)> later = [];
    long used;
    int frame;
    float breadth = 1;

    /// Pixels for each unit of the stage.
    public float Density { get; private set; } = 1;

    /// The density will change again at once: until then all pictures are stretched, and none is drawn anew.
    public bool IsHeld { get; set; }

    public int Count => pictures.Count;

    /// A small window needs less for as many pictures, and a wide one shows more of them at once.
    long Room => (long)(room * Math.Min(1, Density * Density) * MathF.Sqrt(breadth));

    /// What is being drawn right now, for those who want to wait for it.
    public Task[] Unfinished
    {
        get
        {
            BeginLater();
            return [.. unfinished.Where(work => !work.IsCompleted)];
        }
    }

    /// Without them each store draws its own.
    public SharedSpriteCache? Shared { get; set; }

    /// Waits for every picture, as those do who look at a single frame.
    public bool WaitsForSprites { get; set; } = true;

    /// Before anything of a frame is drawn, in a window so much broader than the stage. What no longer fits the screen goes;
    /// when room is short, what was not shown for longest.
    public void Begin(float pixelsPerUnit, float windowBreadth = 1)
    {
        breadth = windowBreadth;
        if (IsHeld && frame > 0) pixelsPerUnit = Density;
        if (pixelsPerUnit != Density) Forget(pictures.Values, keep: 0);
        else if (used > Room) Forget(pictures.Values.Where(cachedSprite => cachedSprite.Frame < frame).OrderBy(cachedSprite => cachedSprite.Frame),
            keep: Room * 3 / 4);
        Density = pixelsPerUnit;
        frame++;
        unfinished.RemoveAll(work => work.IsCompleted);
    }

    /// Begins something else that a graphic needs, on another thread.
    public Task<T> Prepare<T>(Func<T> work) => Prepare(work, TaskScheduler.Default);

    Task<T> Prepare<T>(Func<T> work, TaskScheduler scheduler)
    {
        var begun = Task.Factory.StartNew(work, CancellationToken.None, TaskCreationOptions.DenyChildAttach | TaskCreationOptions.HideScheduler, scheduler);
        unfinished.Add(begun);
        return begun;
    }

    /// Begins a picture on another thread, so that all the new ones of a frame are drawn at the same time. Those that may come late let the others go first.
    public void Prepare(StaticSprite staticSprite, Vector2 size)
    {
        if (staticSprite.LoadsAsynchronously) later.Enqueue((staticSprite, size));
        else Find(staticSprite, size);
    }

    /// When all has begun that the frame can't do without.
    internal void BeginLater()
    {
        while (later.TryDequeue(out var next))
            try { Find(next.Still, next.Size); }
            catch (Exception e) { report(e); }
    }

    /// It can be shown without holding up a frame that doesn't want to wait. Else it is begun, if it may.
    public bool IsReady(StaticSprite staticSprite, Vector2 size, bool mayBegin = true)
        => WaitsForSprites || ((mayBegin || pictures.ContainsKey((staticSprite, Narrowed(staticSprite, size))))
            && (!staticSprite.LoadsAsynchronously || Find(staticSprite, size).Picture.IsCompleted));

    /// Done when it can be shown without anybody waiting for it.
    public Task Ready(StaticSprite staticSprite, Vector2 size) => Find(staticSprite, size).Picture;

    public void Draw(SKCanvas canvas, StaticSprite staticSprite, Vector2 size, SKPaint? light = null)
        => Copy(canvas, Get(staticSprite, size), Pixels(staticSprite.Margin), light, Spared(staticSprite, size));

    /// As dense as the screen, with its margin, and without the columns that it is spared.
    internal SKImage Get(StaticSprite staticSprite, Vector2 size) => Finished(Find(staticSprite, size), staticSprite, Narrowed(staticSprite, size));

    /// The picture is as dense as the screen; its margin, in pixels, lies outside of the place where it is drawn.
    internal void Copy(SKCanvas canvas, SKImage picture, int margin, SKPaint? light = null, int spared = 0)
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
            if (spared == 0) canvas.DrawImage(picture, -margin, -margin, sampling, light);
            else canvas.DrawImageNinePatch(picture, SKRectI.Create(picture.Width / 2, 0, 1, picture.Height),
                SKRect.Create(-margin, -margin, picture.Width + spared, picture.Height), sampling.Filter, light);
        }
    }

    /// The pixels that a wide picture is narrower in memory than on the screen. An even number: edges between two pixels go to the even one.
    int Spared(StaticSprite staticSprite, Vector2 size) => staticSprite.Ends is { } ends
        ? Math.Max(0, (int)((size.X - 2 * ends) * Density) - LikeColumns) / 2 * 2 : 0;

    Vector2 Narrowed(StaticSprite staticSprite, Vector2 size) => size with { X = size.X - Spared(staticSprite, size) / Density };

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
                staticSprite.LoadsAsynchronously ? behind : TaskScheduler.Default),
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

    /// A large picture is cut into bands, which all cores draw at the same time.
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

    /// Never without a pixel: bars and lists may be empty.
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

        /// The last one that showed it.
        public int Frame { get; set; }
    }
}
