using SkiaSharp;

namespace Engine.Drawing;

/// A closed dialog that shrinks and fades out over the next screen, and takes no touches. If another screen is about to open, it waits a moment for it.
sealed class DialogCloseAnimation(SKPicture veil, SKPicture dialog, float density, double closed, Func<bool>? isNextComing) : IDisposable
{
    const float Seconds = .16f, MinSize = .86f, Timeout = .5f;
    readonly TintPaint tintPaint = new();
    readonly double end = closed + Timeout;
    double since = closed;

    /// Draws the next frame of the animation with which a dialog disappears. False when it is over.
    public bool Draw(SKCanvas target, double now)
    {
        if (isNextComing?.Invoke() == true && now < end) since = now;
        else isNextComing = null;
        var age = (float)(now - since);
        if (age >= Seconds) return false;
        var gone = age * age / (Seconds * Seconds);
        Draw(target, veil, size: 1, alpha: 1 - age / BlurredBackground.FadeSeconds);
        Draw(target, dialog, size: float.Lerp(1, MinSize, gone), alpha: 1 - gone);
        return true;
    }

    public void Dispose()
    {
        veil.Dispose();
        dialog.Dispose();
    }

    void Draw(SKCanvas target, SKPicture picture, float size, float alpha)
    {
        if (alpha <= 0) return;
        target.SaveLayer(tintPaint.Fade(alpha));
        target.Scale(1 / density);
        target.Scale(size, size, picture.CullRect.MidX, picture.CullRect.MidY);
        target.DrawPicture(picture);
        target.Restore();
    }
}
