using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

/// Shows everything below it blurred and darkened. Captured once when it appears; after it has faded in, nothing below is drawn any more.
public sealed class BlurredBackground : Graphic
{
    internal const float FadeSeconds = .12f;
    const float Small = .375f, Blur = 4;
    readonly TintPaint fading = new();
    double since;
    Task<SKImage>? picture;
    (Vector2 Size, float Density) taken;
    bool isFirst;

    public SKColor Shade { get; init; }
    public override bool IsOpaque => Alpha >= 1 && (picture?.IsCompleted ?? Pictures.WaitsForSprites);
    internal bool HasPicture => IsTaken(this.VisibleSize) && picture!.IsCompletedSuccessfully;
    float Alpha => (float)(Loop.UnscaledTime - since) / FadeSeconds;

    /// Draws nothing until the blurred picture is ready. After a change of size it keeps showing the old one meanwhile.
    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        if (picture!.IsCompleted || Pictures.WaitsForSprites || !isFirst)
            Pictures.Copy(canvas, picture.GetAwaiter().GetResult(), margin: 0, fading.Fade(Alpha));
        else since = Loop.UnscaledTime;
    }

    /// Captures what is behind this blurred background again in the next frame. The old picture is shown until then.
    internal void Recapture() => taken = default;

    internal bool IsTaken(Vector2 size) => picture is not null && taken == (size, Pictures.Density);

    /// Captures what is drawn below this background. It is blurred on another thread.
    internal void TakePicture(Vector2 size, Action<SKCanvas> drawBelow)
    {
        isFirst = picture is null;
        Forget();
        taken = (size, Pictures.Density);
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(SKRect.Create(taken.Size.X * Small, taken.Size.Y * Small));
        canvas.Scale(Small);
        drawBelow(canvas);
        var (below, density) = (recorder.EndRecording(), taken.Density);
        picture = Pictures.Prepare(() => PaintBlurred(below, size, density));
    }

    protected override void OnEnable() => since = Loop.UnscaledTime;
    protected override void OnDisable() => Forget();

    void Forget()
    {
        picture?.ContinueWith(done => done.Result.Dispose(), TaskContinuationOptions.OnlyOnRanToCompletion);
        picture = null;
    }

    /// Blurs the picture of everything below this background. It is stretched by less than a pixel, since a half-filled last column would be transparent.
    SKImage PaintBlurred(SKPicture below, Vector2 size, float density)
    {
        var (few, all) = (RoundUp(size * Small), RoundUp(size * density));
        using var small = Paint(few, canvas =>
        {
            canvas.Scale(few.Width / (size.X * Small), few.Height / (size.Y * Small));
            canvas.DrawPicture(below);
        });
        below.Dispose();
        using var blur = SKImageFilter.CreateBlur(Blur * Small, Blur * Small, SKShaderTileMode.Clamp);
        using var soft = new SKPaint { ImageFilter = blur };
        using var blurred = Paint(few, canvas =>
        {
            canvas.DrawImage(small, 0, 0, new SKSamplingOptions(SKFilterMode.Nearest), soft);
            canvas.DrawColor(Shade, SKBlendMode.SrcOver);
        });
        return Paint(all, canvas => canvas.DrawImage(blurred, SKRect.Create(all), new SKSamplingOptions(SKFilterMode.Linear)));
    }

    static SKSizeI RoundUp(Vector2 size) => new((int)MathF.Ceiling(size.X), (int)MathF.Ceiling(size.Y));

    static SKImage Paint(SKSizeI size, Action<SKCanvas> draw)
        => ParallelRasterizer.Paint(new(size.Width, size.Height, ParallelRasterizer.Colors, SKAlphaType.Opaque), Environment.ProcessorCount, draw);
}
