/*
 * Measures saving on a frame loop that is stepped by hand, without the game around it. Print puts
 * a save into a temporary folder, either a copy of a given one or one written by a child process,
 * and PrintTimes loads it from there. A proxy hands this save to the save service as the local
 * player's. PrintTimes then prints the sizes of the largest parts, the time of the first save, of
 * loading and of many later saves, and the allocations.
 */
using System.Reflection;
using Engine;
using Game.Players;
using Game.Saves;
using Game.Saves.Files;
using Infrastructure.Clocks;
using Infrastructure.Signals;
using Infrastructure.Storage;
using MemoryPack;
using Tests.Analytics;
using Tests.Notifications;
using static SceneTime;

/// Measures how much a save delays its frame.
static class SaveTime
{
    const int Saves = 500, LargestParts = 12;

    [Benchmark("save", "measures the time that a save takes from its frame, and the size of its parts; by default of a player after years, or in a FOLDER")]
    public static void Print(string? folder = null)
    {
        using var room = new SaveRoom();
        if (folder != null)
        {
            // The benchmark saves too, so it works on a copy and leaves the given folder as it
            // was.
            File.Copy(Path.Combine(folder, SaveFileStore.PLAYER_DATA_FILE_NAME), Path.Combine(room.Folder, SaveFileStore.PLAYER_DATA_FILE_NAME));
            PrintTimes(room.Folder);
            return;
        }
        using (var writer = room.Start("write"))
        {
            // The process prints a line once a save is on the disk. One line is therefore enough,
            // and the process can be killed.
            writer.StandardOutput.ReadLine();
            writer.Kill();
            writer.WaitForExit();
        }
        PrintTimes(room.Folder);
    }

    static void PrintTimes(string folder)
    {
        var clock = new LocalTimeProvider();
        var files = new SaveFileStore(new Disk(), folder, clock);
        var blocks = new SaveBlockReasonTracker();
        var player = new LocalPlayerProvider();
        var loop = new FrameLoop();
        // Continuations of awaits on this thread are now posted to the loop and run when it is
        // stepped. It is set before the service exists, so that the service's work is caught as
        // well.
        SynchronizationContext.SetSynchronizationContext(loop);
        using var saving = new SaveGameService(player, new ProjectSignalBus(), new NoDeviceNotifications(), new SaveFileWriter(files, blocks, clock), blocks, clock);
        var reader = new SaveFileReader(files, new HeardAnalytics());
        var save = reader.Load(out var loaded) ? loaded : throw new InvalidDataException("There is no save.");
        // The proxy implements IPlayer at run time, so no real player with its dependencies has to
        // be built.
        var owner = DispatchProxy.Create<IPlayer, Owner>();
        ((Owner)owner).Save = save;
        player.Set(owner);
        player.TriggerReady();
        // The player is set and announced before the block is lifted, so saving becomes possible
        // only once there is something to save.
        blocks.Lift(SaveBlockReason.Starting);

        SaveCodec.WarmUp();                                       // as the program does on another thread
        Frame(() => { });                                         // the first frame is slower
        var first = Frame(() => saving.Save());
        // Nothing else drives the loop here, so it is stepped until the durable save completes.
        // The file's length is read only after that.
        var isOnDisk = saving.SaveDurably();
        while (!isOnDisk.IsCompleted) loop.Step(1 / 60f);
        var record = new SaveSnapshot(save).Record.Length;
        Console.WriteLine($"{save.playerData.characters.Count} heroes, {save.playerData.artifacts.Count} artifacts: {record / 1000} KB, on the disk {new FileInfo(Path.Combine(folder, SaveFileStore.PLAYER_DATA_FILE_NAME)).Length / 1000} KB");
        // The player data is left out of the save's own parts and split into its members instead,
        // or it would be counted twice.
        foreach (var (part, size) in Parts(save).Concat(Parts(save.playerData)).OrderByDescending(part => part.Size).Take(LargestParts)) Console.WriteLine($"  {part,-40}{size / 1000.0,8:0.0} KB");
        Console.WriteLine($"the first save of a run: {first:0.0} ms");

        Console.WriteLine($"loading: {Median(Enumerable.Range(0, 50).Select(_ => Time(() => reader.Load(out var _)))):0.0} ms");

        // This counts the allocations of all threads, so work that a save hands to another thread
        // is included.
        var before = GC.GetTotalAllocatedBytes();
        double[] times = [.. Enumerable.Range(0, Saves).Select(_ =>
        {
            // The gold makes each save differ from the one before.
            save.playerData.gold++;
            // The pause lies outside the timed frame and gives work on other threads time to
            // finish.
            Thread.Sleep(20);
            return Frame(() => saving.Save());
        }).Order()];
        Console.WriteLine($"{(GC.GetTotalAllocatedBytes() - before) / Saves / 1000} KB allocated for each save");
        // Of 500 sorted times this is element 495, so four are at or above it.
        Console.WriteLine($"99th percentile {times[Saves * 99 / 100]:0.0} ms, worst {times[^1]:0.0} ms");
        Console.WriteLine($"main thread milliseconds per save: {Median(times):0.0}");

        // A frame is the change plus one step of the loop, so work that the save posts to that
        // step counts towards its delay.
        double Frame(Action change) => Time(() =>
        {
            change();
            loop.Step(1 / 60f);
        });
    }

    /// The sizes before compression.
    static IEnumerable<(string Part, int Size)> Parts<T>(T record) =>
        from member in typeof(T).GetMembers(BindingFlags.Instance | BindingFlags.Public)
        where member.IsDefined(typeof(MemoryPackOrderAttribute))
        let type = (member as FieldInfo)?.FieldType ?? ((PropertyInfo)member).PropertyType
        where type != typeof(PlayerData)
        select (member.Name, MemoryPackSerializer.Serialize(type, (member as FieldInfo)?.GetValue(record) ?? (member as PropertyInfo)?.GetValue(record)).Length);

    /// <summary>
    /// DispatchProxy derives a class from this one, so it can't be sealed and needs a constructor
    /// without parameters.
    /// </summary>
    public class Owner : DispatchProxy
    {
        public PlayerSaveData? Save { get; set; }

        /// <summary>
        /// Only the getter of savedData gets an answer; other members return null. Code under test
        /// that begins to use another member of the player needs a case here.
        /// </summary>
        protected override object? Invoke(MethodInfo? method, object?[]? arguments) => method?.Name == "get_savedData" ? Save : null;
    }
}
