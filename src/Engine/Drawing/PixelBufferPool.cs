using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine.Drawing;

/// Room for pictures. That of large ones is used again, as the system takes its time to give some.
static unsafe class PixelBufferPool
{
    const nuint Large = 1 << 18;
    const long MostSpare = 8 << 20;

    /// What is as large goes back to the system at once. Among smaller things, it would leave holes that nothing else fits into.
    /// The blocks of 64 KB stay below: drawing without a graphics chip takes and returns hundreds of them in each frame.
    const int Mapped = 72 << 10;
    static readonly Dictionary<nuint, Stack<nint>> spare = [];
    static readonly SKImageRasterReleaseDelegate giveBack = (pixels, bytes) => GiveBack(pixels, (nuint)bytes);
    static long spareBytes;

    /// Else the C library keeps a store of free memory for each thread that has ever drawn, and the game grows by the hour.
    static PixelBufferPool()
    {
        const int MappingThreshold = -3, MostStores = -8;
        if (!OperatingSystem.IsLinux()) return;
        _ = mallopt(MappingThreshold, Mapped);
        _ = mallopt(MostStores, 4);
    }

    /// What it held before is still in it.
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

    /// The pixels are free again as soon as nothing shows the picture any more.
    public static SKImage Keep(SKPixmap pixels) => SKImage.FromPixels(pixels, giveBack, Rounded(pixels.Info));

    public static void GiveBack(SKPixmap pixels) => GiveBack(pixels.GetPixels(), Rounded(pixels.Info));

    static void GiveBack(nint pixels, nuint bytes)
    {
        lock (spare)
            if (bytes >= Large && spareBytes + (long)bytes <= MostSpare)
            {
                if (!spare.TryGetValue(bytes, out var free)) spare[bytes] = free = [];
                free.Push(pixels);
                spareBytes += (long)bytes;
                return;
            }
        NativeMemory.Free((void*)pixels);
    }

    /// So that large pictures of nearly the same size can take each other's place.
    static nuint Rounded(SKImageInfo info)
        => (nuint)info.BytesSize64 is var bytes && bytes < Large ? bytes : (bytes + Large / 4 - 1) / (Large / 4) * (Large / 4);

    [DllImport("libc")]
    static extern int mallopt(int option, int value);
}
