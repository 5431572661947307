using Engine.Drawing;
using Infrastructure.Caches;
using SkiaSharp;

namespace Game.Art;

/// A figure whose bones are drawn to a sprite sheet once, so that animating it only copies sprites.
public sealed class PrerenderedFigure
{
    const int MaxKept = 40;
    const long MaxBytes = 24 << 20;
    static readonly LruCache<(string Name, float Density), Lazy<PrerenderedFigure>> known =
        new(MaxKept, (_, figure) => { if (figure.IsValueCreated) figure.Value.Dismiss(); });
    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear);
    readonly SkeletalFigure skeletalFigure;
    readonly Sprite shadow;
    readonly Sprite[] ink, colors, closedEyes, cries;
    readonly SKImage picture;
    readonly Dictionary<Material, Task<SKImage>> materialSheets = [];
    readonly long bytes;
    readonly SKMatrix[] places;
    readonly Lock gate = new();
    int players;
    bool isDismissed, isGone;

    /// Draws the bones of a figure to a sprite sheet. The density is the number of pixels per unit.
    public PrerenderedFigure(SkeletalFigure skeletalFigure, float density)
    {
        this.skeletalFigure = skeletalFigure;
        var sheet = new SpriteSheetBuilder(density);
        sheet.Add(skeletalFigure.ShadowBounds, skeletalFigure.DrawShadow);
        foreach (var bone in skeletalFigure.Bones) sheet.Add(Around(bone), canvas => bone.Sketch.DrawInk(canvas, SkeletalFigure.OuterInk));
        foreach (var bone in skeletalFigure.Bones) sheet.Add(Around(bone), canvas => bone.Sketch.DrawColours(canvas, SkeletalFigure.InnerInk));
        foreach (var express in (Func<VectorDrawing, VectorDrawing>[])[FacialExpressions.CloseEyes, FacialExpressions.CryOut])
            foreach (var feature in skeletalFigure.Bones.Select(bone => express(bone.Sketch)))
                sheet.Add(feature.Bounds, canvas => feature.DrawColours(canvas, SkeletalFigure.InnerInk));
        (picture, var sprites) = sheet.Paint();
        shadow = sprites[0];
        Sprite[][] layers = [.. sprites.Skip(1).Chunk(skeletalFigure.Bones.Count)];
        (ink, colors, closedEyes, cries) = (layers[0], layers[1], layers[2], layers[3]);
        bytes = picture.Info.BytesSize64;
        places = new SKMatrix[skeletalFigure.Bones.Count];
    }

    /// Returns a figure in this density from the cache, or creates it, which takes some milliseconds. Can be called on any thread. The least recently used
    /// figures are removed.
    public static PrerenderedFigure Of(string name, float density)
    {
        var key = (name, Step(density));
        Lazy<PrerenderedFigure>? figure;
        lock (known)
            if (!known.TryGet(key, out figure)) known.Set(key, figure = new(() => new(Cast.Figure(name), key.Item2)));
        var isNew = !figure.IsValueCreated;
        var made = figure.Value;
        if (isNew) EvictUnused();
        return made;
    }

    /// Prevents the figure from being removed until Release is called. False if it was already removed; it must then be requested again.
    public bool TryAcquire()
    {
        lock (gate)
        {
            if (!isGone) players++;
            return !isGone;
        }
    }

    public void Release()
    {
        lock (gate)
        {
            players--;
            DisposeIfUnused();
        }
    }

    /// Returns the prerendered sprites of a character if they are already in the cache, otherwise null. `density` is the required pixel density.
    public static PrerenderedFigure? FindReady(string name, float density)
    {
        lock (known) return known.TryGet((name, Step(density)), out var figure) && figure.IsValueCreated ? figure.Value : null;
    }

    /// The lowest pixel density, not below the given one, at which the figure's sprites are already rendered. If there is none, returns the given density.
    public static float ReadyDensity(string name, float density)
    {
        const float Highest = 16;
        for (var higher = density; higher < Highest; higher *= MathF.Sqrt(2))
            if (FindReady(name, higher) is not null) return higher;
        return density;
    }

    /// Returns the sprite sheet with a material applied. The result is cached, since applying the material in each frame would be slow. Only for materials
    /// that don't change the opacity.
    public Task<SKImage> GetSheet(Material material) => materialSheets.TryGetValue(material, out var sheet) ? sheet
        : materialSheets[material] = ApplyMaterial(material);

    /// Draws the figure in a pose. `material` changes the colours of the figure, but not its shadow.
    public void Draw(SKCanvas canvas, Pose pose, SKPaint? paint = null, Predicate<string>? hidesBone = null, Material? material = null)
    {
        skeletalFigure.SolveBones(pose, places);
        var sheet = material is null ? picture : GetSheet(material).GetAwaiter().GetResult();
        canvas.Save();
        canvas.Concat(pose[Pose.Ground].Matrix(0, 0, 0));
        Draw(canvas, sheet, shadow, null);
        Draw(canvas, sheet, ink, null, hidesBone);
        Draw(canvas, sheet, colors, paint, hidesBone, pose);
        canvas.Restore();
    }

    /// Removes figures until the cache is below its memory limit, since large ones need much more memory. Figures in use are kept. Must not access entries by
    /// key, since that would change their order.
    static void EvictUnused()
    {
        lock (known)
        {
            var (names, figures, sum) = (new List<(string, float)>(MaxKept), new List<Lazy<PrerenderedFigure>>(MaxKept), 0L);
            known.FillKeysBuffer(names);
            known.FillValuesBuffer(figures);
            foreach (var (index, figure) in figures.Index())
                if (figure.IsValueCreated && (sum += figure.Value.bytes) > MaxBytes && index > 0 && figure.Value.players == 0) known.RemoveByKey(names[index]);
        }
    }

    void Dismiss()
    {
        lock (gate)
        {
            isDismissed = true;
            DisposeIfUnused();
        }
    }

    /// Frees the images immediately when they are no longer used. The garbage collector doesn't know their actual size and would do so too late.
    void DisposeIfUnused()
    {
        if (!isDismissed || players > 0 || isGone) return;
        isGone = true;
        Task.WhenAll(materialSheets.Values).ContinueWith(_ => Dispose(), TaskContinuationOptions.ExecuteSynchronously);
    }

    /// Frees the images. Only called when no other thread uses them.
    void Dispose()
    {
        picture.Dispose();
        foreach (var sheet in materialSheets.Values)
            if (sheet.IsCompletedSuccessfully) sheet.Result.Dispose();
    }

    Task<SKImage> ApplyMaterial(Material material) => Task.Run(() =>
    {
        using var surface = SKSurface.Create(picture.Info);
        using var paint = new SKPaint { ColorFilter = material.Filter, BlendMode = SKBlendMode.Src };
        surface.Canvas.DrawImage(picture, 0, 0, SKSamplingOptions.Default, paint);
        return surface.Snapshot();
    });

    void Draw(SKCanvas canvas, SKImage sheet, Sprite[] sprites, SKPaint? paint, Predicate<string>? hidesBone, Pose? face = null)
    {
        for (var i = 0; i < sprites.Length; i++)
        {
            if (sprites[i] == default || hidesBone?.Invoke(skeletalFigure.Bones[i].Name) == true) continue;
            canvas.Save();
            canvas.Concat(in places[i]);
            Draw(canvas, sheet, sprites[i], paint);
            if (face is { AreEyesClosed: true } && closedEyes[i] != default) Draw(canvas, sheet, closedEyes[i], paint);
            if (face is { CriesOut: true } && cries[i] != default) Draw(canvas, sheet, cries[i], paint);
            canvas.Restore();
        }
    }

    static void Draw(SKCanvas canvas, SKImage sheet, Sprite sprite, SKPaint? paint) => canvas.DrawImage(sheet, sprite.Source, sprite.Place, smooth, paint);

    static SKRect Around(Bone bone) => SKRect.Inflate(bone.Sketch.Bounds, SkeletalFigure.OuterInk + 1, SkeletalFigure.OuterInk + 1);

    /// Rounds the pixel density at which a figure is drawn up to the next step, by less than half. Rotated figures stay sharp, and after small changes of the
    /// window's size the existing figures can be used.
    internal static float Step(float density) => MathF.Pow(2, MathF.Ceiling(MathF.Log2(density) * 2) / 2);
}
