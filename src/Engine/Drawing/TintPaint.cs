using SkiaSharp;

namespace Engine.Drawing;

/// The paint that applies tint, opacity and material.
sealed class TintPaint
{
    readonly SKPaint paint = new();
    (SKColor Tint, Material? Material) mixed = (SKColors.White, null);

    /// Returns the paint that applies the tint and the material. Null if none is needed, because the tint is white and there is no material.
    public SKPaint? Mix(SKColor tint, Material? material)
    {
        if (mixed != (tint, material))
        {
            mixed = (tint, material);
            paint.Color = SKColors.White.WithAlpha(tint.Alpha);
            paint.ColorFilter = Filter(tint.WithAlpha(255), material?.Filter);
        }
        return mixed == (SKColors.White, null) ? null : paint;
    }

    /// Returns the paint for drawing with this opacity, from 0 to 1. Null if no paint is needed, because the opacity is 1 and there is no material.
    public SKPaint? Fade(float alpha, Material? material = null) => Mix(SKColors.White.WithAlpha((byte)(255 * Math.Clamp(alpha, 0, 1))), material);

    static SKColorFilter? Filter(SKColor tint, SKColorFilter? material)
    {
        if (tint == SKColors.White) return material;
        var tintFilter = SKColorFilter.CreateBlendMode(tint, SKBlendMode.Modulate);
        return material is null ? tintFilter : SKColorFilter.CreateCompose(tintFilter, material);
    }
}
