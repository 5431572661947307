using Backend;
using Backend.Arenas;
using Infrastructure.Logging;
using Network;

namespace Server;

/// The world of this server. All that touches it is done on its own thread; battles are fought beside it, one at a time.
public sealed class WorldHost : IDisposable
{
    static readonly TimeSpan letLive = TimeSpan.FromSeconds(30), lookForOthers = TimeSpan.FromSeconds(1), scrub = TimeSpan.FromSeconds(.5);

    readonly WorkThread thread = new("World"), battles = new("Battles");
    readonly World world;
    readonly List<Timer> timers = [];
    (string? Before, string? Now, string? Change) lastChange;

    public WorldHost(World world) => this.world = world;

    /// All that has happened while the server was off.
    public void Open()
    {
        thread.Do(() =>
        {
            world.Reopen();
            while (!world.CatchUpABit()) { }
            world.Live();
            return true;
        }).GetAwaiter().GetResult();
        timers.Add(new(_ => thread.Post(world.Live), null, letLive, letLive));
        timers.Add(new(_ => thread.Post(world.HearOfOthers), null, lookForOthers, lookForOthers));
        timers.Add(new(_ => thread.Post(() => world.ScrubABit()), null, scrub, scrub));
    }

    public Task<T> Do<T>(Func<World, T> work) => thread.Do(() => work(world));

    public void Dispose()
    {
        foreach (var timer in timers) timer.Dispose();
        battles.Dispose();
        thread.Dispose();
        world.Dispose();
    }

    internal Session NewSession(SessionLimits limits) => new(world, limits);

    internal IReadOnlyDictionary<string, string> RemoteValues => world.RemoteValues;
    internal DateTime Now => world.Clock.Now;

    internal void Post(Action work) => thread.Post(work);

    /// Then goes on in the world.
    internal void Fight(OwedBattle battle, Action then) => battles.Post(() =>
    {
        try { battle.Fight(); }
        catch (Exception e) { VududuzLogger.LogReportedException(e, nameof(Fight)); }
        thread.Post(then);
    });

    /// Most who hear of a change knew the same before.
    internal string? ChangeBetween(string? before, string? now)
    {
        if (lastChange.Before != before || lastChange.Now != now) lastChange = (before, now, ListChange.Between(before, now));
        return lastChange.Change;
    }
}
