using Backend;
using Backend.Arenas;
using Infrastructure.Device;
using Infrastructure.Logging;
using Network;

namespace Server;

/// Runs the server's world. All access happens on its own thread. Battles are simulated on another one, one at a time.
public sealed class WorldHost : IDisposable
{
    static readonly TimeSpan liveInterval = TimeSpan.FromSeconds(30), checkInterval = TimeSpan.FromSeconds(1), scrubInterval = TimeSpan.FromSeconds(.5),
        sleep = TimeSpan.FromMinutes(10);

    readonly FairWorkerThread thread = new("World"), battles = new("Battles");
    readonly World world;
    readonly List<Timer> timers = [];
    readonly TaskCompletionSource lost = new(TaskCreationOptions.RunContinuationsAsynchronously);
    (string? Before, string? Now, string? Change) lastChange;
    DateTime lastUse;

    public WorldHost(World world) => this.world = world;

    /// Opens the online world, simulates everything that would have happened while the server was off, and starts the regular updates.
    public void Open()
    {
        thread.Do(() =>
        {
            world.RecordDowntime();
            while (!world.CatchUpStep()) { }
            world.SimulatePlayers();
            return true;
        }).GetAwaiter().GetResult();
        lastUse = world.Clock.Now;
        timers.Add(new(_ => thread.Post(SimulatePlayers), null, liveInterval, liveInterval));
        timers.Add(new(_ => thread.Post(RunPeriodicChecks), null, checkInterval, checkInterval));
        timers.Add(new(_ => thread.Post(() => world.ScrubStep()), null, scrubInterval, scrubInterval));
    }

    /// Completes when the database file was removed or replaced, or the disk has failed. The server must then stop.
    public Task StorageFailed => lost.Task;

    public Task<T> Do<T>(Func<World, T> work) => Do(work, quota: null);

    public void Dispose()
    {
        foreach (var timer in timers) timer.Dispose();
        battles.Dispose();
        thread.Dispose();
        world.Dispose();
    }

    internal Task<T> Do<T>(Func<World, T> work, ClientQuota? quota) => thread.Do(() =>
    {
        NoteSleep();
        return work(world);
    }, quota);

    /// <param name="addressQuota">The common limits for all clients with the same network address, for example for chat messages and stored data.</param>
    internal Session NewSession(Limits limits, ClientQuota addressQuota) => new(world, limits.OfUser with
    {
        TryUseChatQuota = () => addressQuota.ChatLines.TryTakeOne(),
        MayGrow = addressQuota.TryStore,
    });

    internal string Folder => world.Store.Folder;

    /// The free disk space in bytes.
    internal long Room => VududuzAndroidUtils.GetFreeDiskSpace(Folder);

    /// Creates a temporary file. It is deleted when it is closed or the server ends.
    internal FileStream CreateTemporaryFile()
    {
        var path = Path.Combine(Folder, $"{Guid.NewGuid():N}.draft");
        var options = new FileStreamOptions
        {
            Mode = FileMode.CreateNew,
            Access = FileAccess.ReadWrite,
            Share = FileShare.Delete,
            Options = FileOptions.DeleteOnClose | FileOptions.Asynchronous
        };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        var file = new FileStream(path, options);
        if (!OperatingSystem.IsWindows()) File.Delete(path);
        return file;
    }

    /// Completes when all changes up to now are safely on the disk. Fails if that isn't possible. Clients must not be told about changes before.
    internal Task Saved => world.Store.Flushed;

    internal IReadOnlyDictionary<string, string> RemoteValues => world.RemoteValues;
    internal DateTime Now => world.Clock.Now;

    internal Task Fight(PendingBattleSimulation battle, ClientQuota quota) => battles.Do(() =>
    {
        try { battle.Fight(); }
        catch (Exception e) { VududuzLogger.LogReportedException(e, nameof(Fight)); }
        return true;
    }, quota);

    /// The difference between two versions of a database record, for sending only the changes. Null if the whole record must be sent. The last result is
    /// cached, since most listeners need the same one.
    internal string? ChangeBetween(string? before, string? now)
    {
        if (lastChange.Before != before || lastChange.Now != now) lastChange = (before, now, JsonListDiff.Between(before, now));
        return lastChange.Change;
    }

    void SimulatePlayers()
    {
        NoteSleep();
        world.SimulatePlayers();
    }

    /// Must be called before the world is used. If the machine has slept, nobody could play meanwhile.
    void NoteSleep()
    {
        var now = world.Clock.Now;
        if (now - lastUse > sleep) world.RecordDowntime();
        lastUse = now;
    }

    void RunPeriodicChecks()
    {
        NoteSleep();
        world.CheckExternalChanges();
        if (world.Store.IsLost) lost.TrySetResult();
    }
}
