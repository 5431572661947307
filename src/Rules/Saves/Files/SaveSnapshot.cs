using System.Buffers;
using System.Collections.Concurrent;
using Game.CloudSaves;

namespace Game.Saves.Files;

/// The player's state at one moment, which nothing changes any more. Its room is used again after it was written.
public sealed class SaveSnapshot : IDisposable
{
    const int Rehearsals = 60;                                   // after so many runs the runtime has compiled the code as well as it can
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

    /// The first saves of a run are slow, since all their code is new. Better beside the game, while it loads; the save belongs to nobody else.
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
