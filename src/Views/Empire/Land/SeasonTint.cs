using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Drawing;
using Game.Art;
using SkiaSharp;

namespace Game.Empire.Land;

/// A seasonal tint: the colour values that are added to green and to blue areas. Other colours stay unchanged.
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

    public static IEnumerable<string> Names => tints.Keys;

    /// True if the season's tint also covers plants that have their own colours, as snow does.
    bool LiesOnAll { get; init; }

    public static SeasonTint Of(string name) => tints[name];

    public StaticSprite Dye(StaticSprite picture) => new SeasonTintedPicture(LiesOnAll && picture is PropPicture prop
        ? prop with { Tones = null } : picture, this);

    /// Tints pixels in the platform's colour order with premultiplied alpha. About twenty times as fast as Skia's colour filters.
    internal void Dye(Span<uint> pixels)
    {
        var (last, dyed) = (0u, 0u);
        foreach (ref var pixel in pixels)
        {
            if (pixel != last) (last, dyed) = (pixel, Dye(pixel));      // neighbouring pixels often have the same colour
            pixel = dyed;
        }
    }

    uint Dye(uint pixel)
    {
        var (redAt, blueAt) = SKImageInfo.PlatformColorType == SKColorType.Bgra8888 ? (16, 0) : (0, 16);
        float opacity = pixel >> 24, red = (byte)(pixel >> redAt), green = (byte)(pixel >> 8), blue = (byte)(pixel >> blueAt);
        var more = WhereGreen * Math.Max(0, green - (red + blue) / 2) + WhereBlue * Math.Max(0, blue - (red + green) / 2);
        return pixel & 0xFF000000 | Part(red + more.X) << redAt | Part(green + more.Y) << 8 | Part(blue + more.Z) << blueAt;

        uint Part(float light) => (uint)(Math.Clamp(light, 0, opacity) + .5f);
    }
}

sealed record SeasonTintedPicture(StaticSprite Picture, SeasonTint Tint) : StaticSprite
{
    public override float Margin => Picture.Margin;
    public override bool LoadsAsynchronously => Picture.LoadsAsynchronously;

    /// Draws the picture with the season's tint. For that, it is first drawn to a separate bitmap in the size of the visible area.
    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        var place = canvas.DeviceClipBounds;
        using var sheet = new SKBitmap(new SKImageInfo(place.Width, place.Height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        using (var own = new SKCanvas(sheet))
        {
            own.Clear();
            own.SetMatrix(canvas.TotalMatrix.PostConcat(SKMatrix.CreateTranslation(-place.Left, -place.Top)));
            Picture.Draw(own, size);
        }
        Tint.Dye(MemoryMarshal.Cast<byte, uint>(sheet.GetPixelSpan()));
        canvas.Save();
        canvas.ResetMatrix();
        canvas.DrawBitmap(sheet, place.Left, place.Top, SKSamplingOptions.Default);
        canvas.Restore();
    }
}
