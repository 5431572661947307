using Engine.Drawing;
using SkiaSharp;

namespace Engine.Animation;

public static class ImageExtensionMethods
{
    /// Fades an image in. Meanwhile, its tint changes from initialColor to finalColor. Without these colours, it keeps its tint.
    public static void FadeIntoView(this Graphic image, float durationSeconds, SKColor? initialColor = null, SKColor? finalColor = null)
    {
        if (!image.IsAlive) return;
        var start = (initialColor ?? image.Tint).WithAlpha(0);
        var end = finalColor ?? start.WithAlpha(255);
        image.Tint = start;
        _ = AnimationUtils.Over(durationSeconds, share => image.Tint = start.Mix(end, share), image.DestroyToken, unscaled: true);
    }

    public static SKColor Mix(this SKColor from, SKColor to, float share)
    {
        return new(Part(from.Red, to.Red), Part(from.Green, to.Green), Part(from.Blue, to.Blue), Part(from.Alpha, to.Alpha));

        byte Part(byte one, byte other) => (byte)MathF.Round(float.Lerp(one, other, share));
    }
}
