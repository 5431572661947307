using System.Buffers;
using System.Collections.Concurrent;

namespace Game.Saves.Files;

/// The player's state at one moment, which nothing changes any more. Its room is used again after it was written.
public sealed class SaveSnapshot : IDisposable
{
    static readonly ConcurrentBag<ArrayBufferWriter<byte>> rooms = [];
    readonly ArrayBufferWriter<byte> room = rooms.TryTake(out var free) ? free : new(1 << 20);

    public SaveSnapshot(PlayerSaveData save)
    {
        savesCounter = save.savesCounter;
        SaveCodec.Encode(save, room);
    }

    public long savesCounter { get; }
    public ReadOnlySpan<byte> Record => room.WrittenSpan;

    /// The first save of a run takes a quarter of a second, since all its code is new. Better beside the game, while it loads.
    public static void Rehearse(Func<PlayerSaveData> copy) => Task.Run(() => new SaveSnapshot(copy()).Dispose());

    public void Dispose()
    {
        room.ResetWrittenCount();
        rooms.Add(room);
    }
}
