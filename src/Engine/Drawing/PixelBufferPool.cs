using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine.Drawing;

/// Pixel memory for sprites. Large buffers are reused, since allocating them is slow.
static unsafe class PixelBufferPool
{
    const nuint Large = 1 << 18;
    const long MaxSpare = 8 << 20;

    /// Buffers above this size, in bytes, are mapped separately, so that they are returned to the system at once and don't fragment the heap. Above 64 KB,
    /// because drawing without a graphics chip allocates hundreds of such blocks per frame.
    const int Mapped = 72 << 10;
    static readonly Dictionary<nuint, Stack<nint>> spare = [];
    static readonly SKImageRasterReleaseDelegate giveBack = (pixels, bytes) => Return(pixels, (nuint)bytes);
    static long spareBytes;

    /// Limits the C library's memory arenas: by default it keeps one per thread, and the game would grow by the hour.
    static PixelBufferPool()
    {
        const int MappingThreshold = -3, MaxStores = -8;
        if (!OperatingSystem.IsLinux()) return;
        _ = mallopt(MappingThreshold, Mapped);
        _ = mallopt(MaxStores, 4);
    }

    /// Takes a buffer for the pixels of an image. It may still contain old ones. Must be passed to Return, or to ToImage, whose image gives it back when it
    /// is disposed.
    public static SKPixmap Take(SKImageInfo info)
    {
        var bytes = Rounded(info);
        lock (spare)
            if (spare.TryGetValue(bytes, out var free) && free.TryPop(out var pixels))
            {
                spareBytes -= (long)bytes;
                return new(info, pixels);
            }
        return new(info, (nint)NativeMemory.Alloc(bytes));
    }

    /// Makes an image of the buffer, which is reused after the image is disposed.
    public static SKImage ToImage(SKPixmap pixels) => SKImage.FromPixels(pixels, giveBack, Rounded(pixels.Info));

    public static void Return(SKPixmap pixels) => Return(pixels.GetPixels(), Rounded(pixels.Info));

    static void Return(nint pixels, nuint bytes)
    {
        lock (spare)
            if (bytes >= Large && spareBytes + (long)bytes <= MaxSpare)
            {
                if (!spare.TryGetValue(bytes, out var free)) spare[bytes] = free = [];
                free.Push(pixels);
                spareBytes += (long)bytes;
                return;
            }
        NativeMemory.Free((void*)pixels);
    }

    /// Rounds a buffer's size up, so that buffers of similar size can be reused.
    static nuint Rounded(SKImageInfo info)
        => (nuint)info.BytesSize64 is var bytes && bytes < Large ? bytes : (bytes + Large / 4 - 1) / (Large / 4) * (Large / 4);

    [DllImport("libc")]
    static extern int mallopt(int option, int value);
}
