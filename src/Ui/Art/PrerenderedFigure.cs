using Engine.Drawing;
using Infrastructure.Caches;
using SkiaSharp;

namespace Game.Art;

/// A figure whose bones are drawn once. Moving it only copies small pictures.
public sealed class PrerenderedFigure
{
    const int MostKept = 40;
    const long MostBytes = 24 << 20;
    static readonly LruCache<(string Name, float Density), Lazy<PrerenderedFigure>> known =
        new(MostKept, (_, puppet) => { if (puppet.IsValueCreated) puppet.Value.Dismiss(); });
    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear);
    readonly SkeletalFigure skeletalFigure;
    readonly Sprite shadow;
    readonly Sprite[] ink, colours;
    readonly SKImage picture;
    readonly Dictionary<Material, Task<SKImage>> dressed = [];
    readonly long bytes;
    readonly SKMatrix[] places;
    readonly Lock gate = new();
    int players;
    bool isDismissed, isGone;

    /// The density is that of the bones' pictures, in pixels a unit.
    public PrerenderedFigure(SkeletalFigure skeletalFigure, float density)
    {
        this.skeletalFigure = skeletalFigure;
        var sheet = new SpriteSheetBuilder(density);
        sheet.Add(skeletalFigure.ShadowBounds, skeletalFigure.DrawShadow);
        foreach (var bone in skeletalFigure.Bones) sheet.Add(Around(bone), canvas => bone.Sketch.DrawInk(canvas, SkeletalFigure.OuterInk));
        foreach (var bone in skeletalFigure.Bones) sheet.Add(Around(bone), canvas => bone.Sketch.DrawColours(canvas, SkeletalFigure.InnerInk));
        (picture, var sprites) = sheet.Paint();
        (shadow, ink, colours) = (sprites[0], sprites[1..(skeletalFigure.Bones.Count + 1)], sprites[(skeletalFigure.Bones.Count + 1)..]);
        bytes = picture.Info.BytesSize64;
        places = new SKMatrix[skeletalFigure.Bones.Count];
    }

    /// Somebody of the cast for this many pixels a unit. Takes some ms the first time, on any thread; those not wanted for longest are
    /// given back.
    public static PrerenderedFigure Of(string name, float density)
    {
        var key = (name, Step(density));
        Lazy<PrerenderedFigure>? puppet;
        lock (known)
            if (!known.TryGet(key, out puppet)) known.Set(key, puppet = new(() => new(Cast.Figure(name), key.Item2)));
        var isNew = !puppet.IsValueCreated;
        var made = puppet.Value;
        if (isNew) EvictUnused();
        return made;
    }

    /// Whoever shows it holds it, and lets go of it in the end. One that was too long unwanted is gone, and must be asked for anew.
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
            GoIfUnwanted();
        }
    }

    /// None if somebody would have to wait for it.
    public static PrerenderedFigure? IfReady(string name, float density)
    {
        lock (known) return known.TryGet((name, Step(density)), out var puppet) && puppet.IsValueCreated ? puppet.Value : null;
    }

    /// The least of those not below one for which a puppet is ready; else that one.
    public static float ReadyDensity(string name, float density)
    {
        const float Highest = 16;
        for (var higher = density; higher < Highest; higher *= MathF.Sqrt(2))
            if (IfReady(name, higher) is not null) return higher;
        return density;
    }

    /// Its bones in a material that keeps their opacity: to change them once takes far less than to change them in each frame.
    public Task<SKImage> In(Material material) => dressed.TryGetValue(material, out var sheet) ? sheet : dressed[material] = BeginToDress(material);

    /// The light changes the colours of the figure, not its shadow.
    public void Draw(SKCanvas canvas, Pose pose, SKPaint? light = null, Predicate<string>? hidesBone = null, Material? material = null)
    {
        skeletalFigure.SolveBones(pose, places);
        var sheet = material is null ? picture : In(material).GetAwaiter().GetResult();
        Draw(canvas, sheet, shadow, null);
        Draw(canvas, sheet, ink, null, hidesBone);
        Draw(canvas, sheet, colours, light, hidesBone);
    }

    /// One that fills the screen is as large as ten on a board. What is shown now would only be drawn anew. Meanwhile nobody asks for
    /// any: that would change their order, and the wrong one would go.
    static void EvictUnused()
    {
        lock (known)
        {
            var (names, puppets, sum) = (new List<(string, float)>(MostKept), new List<Lazy<PrerenderedFigure>>(MostKept), 0L);
            known.FillKeysBuffer(names);
            known.FillValuesBuffer(puppets);
            foreach (var (place, puppet) in puppets.Index())
                if (puppet.IsValueCreated && (sum += puppet.Value.bytes) > MostBytes && place > 0 && puppet.Value.players == 0) known.RemoveByKey(names[place]);
        }
    }

    void Dismiss()
    {
        lock (gate)
        {
            isDismissed = true;
            GoIfUnwanted();
        }
    }

    /// The collector doesn't know how large a picture is, and would leave hundreds of them lying about.
    void GoIfUnwanted()
    {
        if (!isDismissed || players > 0 || isGone) return;
        isGone = true;
        Task.WhenAll(dressed.Values).ContinueWith(_ => Dispose(), TaskContinuationOptions.ExecuteSynchronously);
    }

    /// When nobody paints from the picture any more.
    void Dispose()
    {
        picture.Dispose();
        foreach (var sheet in dressed.Values)
            if (sheet.IsCompletedSuccessfully) sheet.Result.Dispose();
    }

    Task<SKImage> BeginToDress(Material material) => Task.Run(() =>
    {
        using var surface = SKSurface.Create(picture.Info);
        using var paint = new SKPaint { ColorFilter = material.Filter, BlendMode = SKBlendMode.Src };
        surface.Canvas.DrawImage(picture, 0, 0, SKSamplingOptions.Default, paint);
        return surface.Snapshot();
    });

    void Draw(SKCanvas canvas, SKImage sheet, Sprite[] sprites, SKPaint? light, Predicate<string>? hidesBone)
    {
        for (var i = 0; i < sprites.Length; i++)
        {
            if (sprites[i] == default || hidesBone?.Invoke(skeletalFigure.Bones[i].Name) == true) continue;
            canvas.Save();
            canvas.Concat(in places[i]);
            Draw(canvas, sheet, sprites[i], light);
            canvas.Restore();
        }
    }

    static void Draw(SKCanvas canvas, SKImage sheet, Sprite sprite, SKPaint? light) => canvas.DrawImage(sheet, sprite.Source, sprite.Place, smooth, light);

    static SKRect Around(Bone bone) => SKRect.Inflate(bone.Sketch.Bounds, SkeletalFigure.OuterInk + 1, SkeletalFigure.OuterInk + 1);

    /// Up to half as much again: sharp when turned, and a window that grows a little finds its puppets ready.
    internal static float Step(float density) => MathF.Pow(2, MathF.Ceiling(MathF.Log2(density) * 2) / 2);
}
