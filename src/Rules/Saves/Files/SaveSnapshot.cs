using System.Buffers;
using System.Collections.Concurrent;
using Game.CloudSaves;

namespace Game.Saves.Files;

/// The player's state at one moment, as serialized data. Its buffer is reused after disposal.
public sealed class SaveSnapshot : IDisposable
{
    static readonly ConcurrentBag<ArrayBufferWriter<byte>> rooms = [];
    readonly ArrayBufferWriter<byte> room = rooms.TryTake(out var free) ? free : new(1 << 20);

    public SaveSnapshot(PlayerSaveData save)
    {
        Summary = SaveSummary.Of(save);
        SaveCodec.Encode(save, room);
    }

    public SaveSummary Summary { get; }
    public long savesCounter => Summary.savesCounter;
    public ReadOnlySpan<byte> Record => room.WrittenSpan;

    public void Dispose()
    {
        room.ResetWrittenCount();
        rooms.Add(room);
    }
}
