/*
 * Decodes the image file anew for each draw and stretches it to the requested size, while its own
 * size is read separately and remembered.
 */
using System.Collections.Concurrent;
using System.Numerics;
using Engine.Drawing;
using Infrastructure.Content;
using SkiaSharp;

namespace Engine.Content;

sealed record ImageFileSprite(string Path) : StaticSprite
{
    /// <summary>
    /// Shared by all instances and never emptied, so a later change to a file's dimensions goes
    /// unnoticed.
    /// </summary>
    static readonly ConcurrentDictionary<string, Vector2> sizes = [];

    public override float Margin => 0;
    public override Vector2? OwnSize => sizes.GetOrAdd(Path, ReadSize);

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        using var file = ContentFileReader.Open(Path);
        using var picture = SKImage.FromEncodedData(file);
        canvas.DrawImage(picture, SKRect.Create(size.X, size.Y), new SKSamplingOptions(SKCubicResampler.Mitchell));
    }

    static Vector2 ReadSize(string path)
    {
        using var file = ContentFileReader.Open(path);
        // The codec knows the dimensions without decoding the pixels.
        using var codec = SKCodec.Create(file);
        return new(codec.Info.Width, codec.Info.Height);
    }
}
