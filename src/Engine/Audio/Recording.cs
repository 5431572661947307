using Infrastructure.Content;
using NVorbis;

namespace Engine.Audio;

/// An Ogg Vorbis file in the content folder, which is decoded while it plays. The path has no extension.
public sealed class Recording(string path) : Sound
{
    const int BlocksPerSecond = 4, BlockLength = Rate * Channels / BlocksPerSecond, BlocksPerCollection = 10 * BlocksPerSecond;

    public override IEnumerable<ArraySegment<short>> Read()
    {
        using var file = new VorbisReader(ContentFileReader.Open($"{path}.ogg"));
        var (decoded, samples) = (new float[BlockLength], new short[BlockLength]);
        var (blocks, collections) = (0, -1);
        while (file.ReadSamples(decoded, 0, BlockLength) is > 0 and var count)
        {
            for (var i = 0; i < count; i++) samples[i] = (short)(decoded[i] * short.MaxValue);
            yield return new(samples, 0, count);
            if (++blocks % BlocksPerCollection == 0) CollectGarbage(ref collections);
        }
    }

    /// The decoder leaves half a megabyte of garbage per second. While nothing else happens in the game, it would pile up to 48 MB before it is collected.
    static void CollectGarbage(ref int collections)
    {
        if (collections == GC.CollectionCount(0)) GC.Collect(0);
        collections = GC.CollectionCount(0);
    }
}
