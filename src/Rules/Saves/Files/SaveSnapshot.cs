using System.Buffers;
using System.Collections.Concurrent;
using Game.CloudSaves;

namespace Game.Saves.Files;

/// The player's state at one moment, as serialized data. Its buffer is reused after disposal.
public sealed class SaveSnapshot : IDisposable
{
    const int Rehearsals = 60;                                   // the number of calls after which the runtime has fully optimized the code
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

    /// Compiles the code for saving in the background while the game loads, since the first saves would otherwise delay frames. The save must not be used by
    /// anybody else.
    public static void WarmUp(PlayerSaveData save) => Task.Run(async () =>
    {
        for (var round = 0; round < Rehearsals; round++)
        {
            new SaveSnapshot(save).Dispose();
            await Task.Delay(10);
        }
    });

    public void Dispose()
    {
        room.ResetWrittenCount();
        rooms.Add(room);
    }
}
