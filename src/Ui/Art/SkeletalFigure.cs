using SkiaSharp;

namespace Game.Art;

/// A figure that consists of bones. Its feet are at (0, 0), it looks to the right, and a human has a height of 100.
public sealed class SkeletalFigure
{
    public const float OuterInk = 3.2f, InnerInk = 1.5f;
    static readonly Pose rest = new();
    readonly Bone[] bones;
    readonly int[] parents;
    readonly int[] parentsFirst;

    public SkeletalFigure(IEnumerable<Bone> bones, double height, double shadow)
    {
        this.bones = [.. bones.OrderBy(bone => bone.Order)];
        parents = [.. this.bones.Select(ParentOf)];
        parentsFirst = [.. Enumerable.Range(0, parents.Length).OrderBy(Generation)];
        Height = (float)height;
        ShadowBounds = new((float)(2 - shadow), (float)(-.3 * shadow), (float)(2 + shadow), (float)(.3 * shadow));
    }

    public float Height { get; }
    public SKRect ShadowBounds { get; }

    /// The bones in drawing order, from back to front.
    public IReadOnlyList<Bone> Bones => bones;

    /// Returns the figure with other colours. The function gets the name of each colour in the drawing, and returns the new colour or null to keep the old
    /// one.
    public SkeletalFigure Recolored(Func<string, RgbColor?> choices)
        => new(bones.Select(bone => bone with { Sketch = bone.Sketch.Recolored(choices) }), Height, ShadowBounds.Width / 2);

    /// Calculates the transformation of each bone in a pose.
    public void SolveBones(Pose pose, Span<SKMatrix> places)
    {
        var root = pose["root"].Matrix(0, 0, 0);
        foreach (var i in parentsFirst)
        {
            var bone = bones[i];
            var parent = parents[i] < 0 ? root : places[parents[i]];
            places[i] = parent.PreConcat(pose[bone.Name].Matrix(bone.X, bone.Y, bone.Rest));
        }
    }

    /// The height of the figure including its hat.
    public float Reach() => -Outline().Top;

    /// The bounds of the figure in its default pose.
    public SKRect Outline()
    {
        var places = new SKMatrix[bones.Length];
        SolveBones(rest, places);
        return bones.Zip(places, (bone, place) => place.MapRect(bone.Sketch.Bounds)).Aggregate(SKRect.Union);
    }

    /// Draws the figure from its outlines. For images that are drawn once, such as portraits. Animated figures use PrerenderedFigure.
    public void Draw(SKCanvas canvas, Pose? pose = null, float outerInk = OuterInk, float innerInk = InnerInk, bool hasShadow = true)
    {
        var places = new SKMatrix[bones.Length];
        SolveBones(pose ?? rest, places);
        canvas.Save();
        canvas.Concat((pose ?? rest)[Pose.Ground].Matrix(0, 0, 0));
        if (hasShadow) DrawShadow(canvas);
        DrawBones(canvas, places, vectorDrawing => vectorDrawing.DrawInk(canvas, outerInk));
        DrawBones(canvas, places, vectorDrawing => vectorDrawing.DrawColours(canvas, innerInk));
        canvas.Restore();
    }

    public void DrawShadow(SKCanvas canvas)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = new RgbColor(0x10082A).Alpha(.34) };
        canvas.DrawOval(ShadowBounds, paint);
    }

    void DrawBones(SKCanvas canvas, SKMatrix[] places, Action<VectorDrawing> draw)
    {
        for (var i = 0; i < bones.Length; i++)
        {
            canvas.Save();
            canvas.Concat(in places[i]);
            draw(bones[i].Sketch);
            canvas.Restore();
        }
    }

    int ParentOf(Bone bone)
    {
        var parent = Array.FindIndex(bones, other => other.Name == bone.Parent);
        if (parent < 0 && bone.Parent != "root") throw new FormatException($"{bone.Name} hangs on {bone.Parent}, which isn't there.");
        return parent;
    }

    int Generation(int bone) => parents[bone] < 0 ? 0 : 1 + Generation(parents[bone]);
}
