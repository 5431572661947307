using SkiaSharp;

namespace Game.Art.Landscapes;

/// A vertical gradient over the full width, such as a sky or a vignette. Stops and opacities are between 0 and 1.
sealed record GradientLayer(float Top, float Bottom, RgbColor[] Tones, float[] Stops, float[]? Opacities) : Layer
{
    internal override bool RepeatsSideways => false;                       // the gradient already covers the full width

    public override void Draw(SKCanvas canvas)
    {
        using var shader = SKShader.CreateLinearGradient(
            new(0, Top), new(0, Bottom), Colors(Tones, Opacities), Stops, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader };
        canvas.DrawRect(canvas.LocalClipBounds with { Top = Top, Bottom = Bottom }, paint);
    }
}
