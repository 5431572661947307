/*
 * Turns a tint and a material into one reused paint, so a returned paint is valid only until the
 * next Mix with other values.
 */
using SkiaSharp;

namespace Engine.Drawing;

/// The paint for what is tinted, faded or made of another material.
sealed class Light
{
    readonly SKPaint paint = new();
    (SKColor Tint, Material? Material) mixed = (SKColors.White, null);

    /// None where nothing changes.
    public SKPaint? Mix(SKColor tint, Material? material)
    {
        if (mixed != (tint, material))
        {
            mixed = (tint, material);
            // Opacity goes only here; the filter gets the opaque tint, or an alpha of 128 would
            // count twice.
            paint.Color = SKColors.White.WithAlpha(tint.Alpha);
            paint.ColorFilter = Filter(tint.WithAlpha(255), material?.Filter);
        }
        return mixed == (SKColors.White, null) ? null : paint;
    }

    static SKColorFilter? Filter(SKColor tint, SKColorFilter? material)
    {
        if (tint == SKColors.White) return material;
        var dye = SKColorFilter.CreateBlendMode(tint, SKBlendMode.Modulate);
        // The second filter runs first, so the material's result is tinted.
        return material is null ? dye : SKColorFilter.CreateCompose(dye, material);
    }
}
