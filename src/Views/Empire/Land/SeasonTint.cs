using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Drawing;
using Game.Art;
using SkiaSharp;

namespace Game.Empire.Land;

/// How much red, green and blue the land gets where it is green, and where it is blue. All else keeps its tones.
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

    /// No tree shows blossoms or leaves of a tone of its own.
    bool LiesOnAll { get; init; }

    public static SeasonTint Of(string name) => tints[name];

    public StaticSprite Dye(StaticSprite picture) => new SeasonTintedPicture(LiesOnAll && picture is PropPicture prop
        ? prop with { Tones = null } : picture, this);

    /// Colours in memory, as the platform orders them, already multiplied by their opacity. Skia's own filters take twenty times as long.
    internal void Dye(Span<uint> pixels)
    {
        var (last, dyed) = (0u, 0u);
        foreach (ref var pixel in pixels)
        {
            if (pixel != last) (last, dyed) = (pixel, Dye(pixel));      // many neighbours are alike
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

    /// On a sheet of its own, as far as the canvas is to be filled.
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
