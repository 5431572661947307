using System.Collections.Concurrent;
using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

/// Shares drawn sprites between several games in one process, as in tests. Once the memory limit is reached, no further sprites are stored.
public sealed class ProcessWideSpriteCache(long capacity)
{
    readonly ConcurrentDictionary<(StaticSprite Still, Vector2 Size, float Density), Lazy<SKImage>> pictures = [];
    long used;

    /// Returns the sprite's image, and draws it if it isn't stored yet. `bytes` is its size in memory; if there isn't enough room for it, it isn't stored.
    /// The caller may dispose the result.
    internal SKImage Get(StaticSprite staticSprite, Vector2 size, float density, long bytes, Func<SKImage> draw)
    {
        var key = (staticSprite, size, density);
        if (!pictures.TryGetValue(key, out var picture))
        {
            if (Volatile.Read(ref used) + bytes > capacity) return draw();
            picture = pictures.GetOrAdd(key, new Lazy<SKImage>(() =>
            {
                Interlocked.Add(ref used, bytes);
                return draw();
            }));
        }
        using var pixels = picture.Value.PeekPixels();
        return SKImage.FromPixels(pixels);
    }
}
