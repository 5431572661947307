using System.Buffers;
using System.Collections.Concurrent;
using Game.CloudSaves;

namespace Game.Saves.Files;

/// The player's state at one moment, as serialized data. Its buffer is reused after disposal.
public sealed class SaveSnapshot : IDisposable
{
    static readonly ConcurrentBag<ArrayBufferWriter<byte>> buffers = [];
    readonly ArrayBufferWriter<byte> buffer = buffers.TryTake(out var free) ? free : new(1 << 20);

    public SaveSnapshot(PlayerSaveData save)
    {
        Summary = SaveSummary.Of(save);
        SaveCodec.Encode(save, buffer);
    }

    public SaveSummary Summary { get; }
    public long savesCounter => Summary.savesCounter;
    public ReadOnlySpan<byte> Record => buffer.WrittenSpan;

    public void Dispose()
    {
        buffer.ResetWrittenCount();
        buffers.Add(buffer);
    }
}
