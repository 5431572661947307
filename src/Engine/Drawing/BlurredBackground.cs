using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

/// All that lies below, blurred and in the shade. It is taken once, when this appears; once it has faded in, nothing below is drawn again.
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
    internal bool HasPicture => IsTaken(this.SeenSize) && picture!.IsCompletedSuccessfully;
    float Alpha => (float)(Loop.UnscaledTime - since) / FadeSeconds;

    /// What lies below is seen until its picture is ready; only in a new size it must not show again.
    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        if (picture!.IsCompleted || Pictures.WaitsForSprites || !isFirst)
            Pictures.Copy(canvas, picture.GetAwaiter().GetResult(), margin: 0, fading.Fade(Alpha));
        else since = Loop.UnscaledTime;
    }

    /// Until then the old one is seen.
    internal void Recapture() => taken = default;

    internal bool IsTaken(Vector2 size) => picture is not null && taken == (size, Pictures.Density);

    /// Blurred on another thread.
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

    /// Stretched by less than a pixel, as a last column that is only half filled would let light through.
    SKImage PaintBlurred(SKPicture below, Vector2 size, float density)
    {
        var (few, all) = (Whole(size * Small), Whole(size * density));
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

    static SKSizeI Whole(Vector2 size) => new((int)MathF.Ceiling(size.X), (int)MathF.Ceiling(size.Y));

    static SKImage Paint(SKSizeI size, Action<SKCanvas> draw)
        => ParallelRasterizer.Paint(new(size.Width, size.Height, ParallelRasterizer.Colors, SKAlphaType.Opaque), Environment.ProcessorCount, draw);
}
