using SkiaSharp;

namespace Engine.Drawing;

/// A dialog that is closed, as it was last seen: it shrinks and fades over whatever comes next, and takes no touches.
sealed class Afterimage(SKPicture veil, SKPicture dialog, float density, double since) : IDisposable
{
    const float Seconds = .16f, LeastSize = .86f;
    readonly Light light = new();

    /// False when nothing is left of it.
    public bool Draw(SKCanvas target, double now)
    {
        var age = (float)(now - since);
        if (age >= Seconds) return false;
        var gone = age * age / (Seconds * Seconds);
        Draw(target, veil, size: 1, alpha: 1 - age / OutOfFocus.FadeSeconds);
        Draw(target, dialog, size: float.Lerp(1, LeastSize, gone), alpha: 1 - gone);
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
        target.SaveLayer(light.Fade(alpha));
        target.Scale(1 / density);
        target.Scale(size, size, picture.CullRect.MidX, picture.CullRect.MidY);
        target.DrawPicture(picture);
        target.Restore();
    }
}
