using System.Numerics;
using Engine.Drawing;
using Game.Art;
using SkiaSharp;

namespace Game.Empire.Land;

/// How much red, green and blue the land gets where it is green, and where it is blue. All else keeps its tones.
public readonly record struct SeasonTint(Vector3 WhereGreen, Vector3 WhereBlue)
{
    static readonly Dictionary<string, SeasonTint> tints = new()
    {
        ["Fresh"] = new(new(.12f, .1f, -.15f), default),
        ["Dry"] = new(new(.42f, -.02f, -.1f), default),
        ["Rust"] = new(new(.8f, -.3f, -.2f), default),
        ["Snow"] = new(new(.8f, .24f, 1.6f), default) { LiesOnAll = true },
        ["Ice"] = new(default, new(.95f, .36f, .1f)),
    };

    static readonly Lazy<SKRuntimeEffect> dye = new(() => SKRuntimeEffect.CreateColorFilter("""
        uniform half3 whereGreen;
        uniform half3 whereBlue;
        half4 main(half4 color) {
            half green = max(0, color.g - (color.r + color.b) / 2);
            half blue = max(0, color.b - (color.r + color.g) / 2);
            return half4(clamp(color.rgb + whereGreen * green + whereBlue * blue, 0, color.a), color.a);
        }
        """, out _));

    public static IEnumerable<string> Names => tints.Keys;

    /// No tree shows blossoms or leaves of a tone of its own.
    bool LiesOnAll { get; init; }

    public static SeasonTint Of(string name) => tints[name];

    internal Still Dye(Still picture) => new Tinted(LiesOnAll && picture is PropPicture prop ? prop with { Tones = null } : picture, this);

    internal SKColorFilter Filter()
    {
        using var uniforms = new SKRuntimeEffectUniforms(dye.Value)
        {
            ["whereGreen"] = new[] { WhereGreen.X, WhereGreen.Y, WhereGreen.Z },
            ["whereBlue"] = new[] { WhereBlue.X, WhereBlue.Y, WhereBlue.Z },
        };
        return dye.Value.ToColorFilter(uniforms);
    }
}

sealed record Tinted(Still Picture, SeasonTint Tint) : Still
{
    public override float Margin => Picture.Margin;

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        using var filter = Tint.Filter();
        using var paint = new SKPaint { ColorFilter = filter };
        canvas.SaveLayer(paint);
        Picture.Draw(canvas, size);
        canvas.Restore();
    }
}
