/*
 * Changes and saves one game in a loop split into 100 looks. After each look the save is loaded
 * and compared with the one in memory, and the managed memory is noted after a full collection.
 * The exit code is 1 if a save is refused, if a loaded one differs, or if memory has grown by more
 * than a tenth.
 */
using Game.Saves;
using Game.Saves.Files;
using Infrastructure.Clocks;
using Infrastructure.Storage;
using MemoryPack;
using Tests.Analytics;

/// Saves a changing game many times, sometimes reads it back, and checks whether memory grows.
static class SaveSoak
{
    const int Looks = 100;

    [Benchmark("save soak", "saves a changing game many times, reads it back, and checks the memory")]
    public static int Run(int times)
    {
        using var room = new SaveRoom();
        // The fixed seed repeats the same sequence of changes in every run.
        var (clock, blocks, random, save) = (new LocalTimeProvider(), new SaveBlockReasonTracker(), new Random(1), Veteran.Create());
        blocks.Lift(SaveBlockReason.Starting);
        var fileStore = new SaveFileStore(new Disk(), room.Folder, clock);
        var (writer, reader) = (new SaveFileWriter(fileStore, blocks, clock), new SaveFileReader(fileStore, new HeardAnalytics()));
        var memory = new List<long>();
        for (var look = 0; look < Looks; look++)
        {
            // Integer division drops the remainder: 1050 times make 10 saves a look, 1000 in all.
            for (var i = 0; i < times / Looks; i++)
            {
                save.playerData.gold += random.Next(1000);
                save.playerData.characters[random.Next(Veteran.Heroes)].experienceTowardsNextLevel = random.Next();
                if (!writer.Save(save)) return Fail("the disk refuses");
            }
            // Comparing the serialized bytes covers all serialized members without a comparison
            // for each type.
            if (!reader.Load(out var found) || !MemoryPackSerializer.Serialize(found).SequenceEqual(MemoryPackSerializer.Serialize(save))) return Fail("it comes back changed");
            memory.Add(GC.GetTotalMemory(forceFullCollection: true));
        }
        // The baseline is the eleventh look, so that what the first looks load and cache doesn't
        // count as growth. From 20 MB there, up to 22 MB at the end passes.
        var (early, late) = (memory[Looks / 10] / 1e6, memory[^1] / 1e6);
        Console.WriteLine($"{save.savesCounter} saves, {Looks} read back, none differs; memory {early:0.0} MB, then {late:0.0} MB");
        return late <= early * 1.1 ? 0 : 1;

        int Fail(string reason)
        {
            Console.WriteLine($"save {save.savesCounter}: {reason}");
            return 1;
        }
    }
}
