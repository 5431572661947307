using SkiaSharp;

namespace Game.Art.Landscapes;

/// A gradient from edge to edge: a sky, or the dark that frames a picture. Stops and opacities go from 0 to 1.
sealed record GradientLayer(float Top, float Bottom, Tone[] Tones, float[] Stops, float[]? Opacities) : Layer
{
    internal override bool RepeatsSideways => false;                       // it reaches all edges

    public override void Draw(SKCanvas canvas)
    {
        using var shader = SKShader.CreateLinearGradient(
            new(0, Top), new(0, Bottom), Colors(Tones, Opacities), Stops, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader };
        canvas.DrawRect(canvas.LocalClipBounds with { Top = Top, Bottom = Bottom }, paint);
    }
}
