using System.Diagnostics;
using Backend.Store;
using Infrastructure.Cloud;
using Infrastructure.Logging;
using Infrastructure.Wiring;

namespace Backend.Local;

/// Runs the online world inside the game's own process, without a server. Calls are processed on the game's synchronization context and answered a frame
/// later. Always online, unless the world's file can't be opened: then the game plays offline.
public sealed partial class LocalCloud : IAllInOneCloud, IDisposable
{
    static readonly TimeSpan checkInterval = TimeSpan.FromSeconds(1), liveInterval = TimeSpan.FromSeconds(30);

    readonly SynchronizationContext context;
    readonly Func<Task<World>> open;
    readonly Func<string?> lastSaveOwner;
    readonly bool ownsWorld, worksInBackground;
    readonly UserLimits? limits;
    Task runningBattles = Task.CompletedTask, pendingPosts = Task.CompletedTask;
    World? world;
    Timer? changesTimer, liveTimer;
    bool isClosed, wasReached;

    /// Connects to an online world that is already open, as one of several devices that share it. `lastSaveOwner` returns the id of the user to whom the save
    /// on this device belongs.
    public LocalCloud(World world, SynchronizationContext context, Func<string?> lastSaveOwner, UserLimits? limits = null)
        => (open, this.context, this.lastSaveOwner, this.limits) = (() => Task.FromResult(world), context, lastSaveOwner, limits);

    /// Opens an online world that only this game uses: from the database file that storeTask loads, or in memory if storeTask is null.
    public LocalCloud(Container container, SynchronizationContext context, Task<BackendStore>? storeTask = null)
    {
        (this.context, ownsWorld, worksInBackground) = (context, true, storeTask != null);
        lastSaveOwner = () => ISaveOwners.LastOf(container);
        open = async () => new(storeTask == null ? BackendStoreFactory.InMemory() : await Watch(storeTask), container);
    }

    public event Action? ReachabilityChanged;

    public NetworkReachability Reachability
    {
        get;
        set
        {
            (field, wasReached) = (value, false);
            ReachabilityChanged?.Invoke();
        }
    } = NetworkReachability.ReachableViaLocalAreaNetwork;

    /// The online world that this game is connected to. Throws before the first request has opened it.
    public World World => world ?? throw new InvalidOperationException("The world has not been opened yet.");

    Task<Session> Session => field ??= Open();

    public Task<DependencyStatus> CheckDependencies() => Ask(session => SignInOwner(session), user =>
    {
        SetUser(user);
        return DependencyStatus.Available;
    }, needsNetwork: false);

    public Task FixDependencies() => Task.CompletedTask;

    /// True if the database file of the online world is usable. The address is ignored, since the world is on this computer. Called every minute, so a
    /// positive result is kept until the network's reachability changes.
    public Task<bool> CanReach(string address) =>
        wasReached ? Task.FromResult(true) : Ask(_ => wasReached = Reachability != NetworkReachability.NotReachable, needsNetwork: false);

    public Task<string> Call(string deployedName, string parameters)
        => Ask(session => session.Call(deployedName, parameters), answer => answer, before: session => Fight(session, deployedName));

    /// The remote config values. They come with the game, so this works offline.
    public Task<IReadOnlyDictionary<string, string>> Fetch(TimeSpan cacheExpiration) =>
        Ask<IReadOnlyDictionary<string, string>>(_ => World.RemoteValues.ToDictionary(), needsNetwork: !ownsWorld);

    /// The token for push notifications: empty, since a desktop has none.
    public Task<string> GetToken() => Ask(_ => "", needsNetwork: false);

    /// Waits until all changes of the online world are on the disk and the game has received the results, or until the time limit. Calls whileWaiting
    /// repeatedly, so that the game can process them.
    public void Finish(TimeSpan limit, Action whileWaiting)
    {
        for (var waited = Stopwatch.StartNew(); !pendingPosts.IsCompleted && waited.Elapsed < limit; whileWaiting()) Thread.Sleep(1);
    }

    public void Dispose()
    {
        isClosed = true;
        changesTimer?.Dispose();
        liveTimer?.Dispose();
        foreach (var subscription in subscriptions.ToList()) subscription.Dispose();
        if (ownsWorld) world?.Dispose();
    }

    /// Opens the online world, which is simulated on this computer, and a session in it. Catches up on the time since the last run in small steps, one per
    /// frame.
    async Task<Session> Open()
    {
        world = await open();
        try
        {
            while (!isClosed && !world.CatchUpStep()) await Turn();
        }
        catch (CloudException e) { VududuzLogger.LogReportedException(e, nameof(Open)); }
        return new(world, limits);
    }

    Task Turn()
    {
        var turn = new TaskCompletionSource();
        Post(turn.SetResult);
        return turn.Task;
    }

    async Task<BackendStore> Watch(Task<BackendStore> storeTask)
    {
        try
        {
            var store = await storeTask;
            store.Transact(() => true);                           // fails if another program has locked the file meanwhile
            SendOrPostCallback checkForChanges = _ =>                        // created once, since this callback is posted every second
            {
                if (!isClosed) world?.CheckExternalChanges();
            };
            changesTimer = new(_ => context.Post(checkForChanges, null), null, checkInterval, checkInterval);
            liveTimer = new(_ => Post(SimulatePlayers), null, liveInterval, liveInterval);
            return store;
        }
        catch (Exception e)
        {
            VududuzLogger.LogReportedException(e, nameof(LocalCloud));
            Reachability = NetworkReachability.NotReachable;
            return BackendStoreFactory.InMemory();                          // an empty world, used only to sign in the save's owner
        }
    }

    /// Lets the simulated players act while a user is signed in. If the online world's database file was removed, the game is offline until its next start.
    void SimulatePlayers()
    {
        if (world?.Store.IsLost == true && Reachability != NetworkReachability.NotReachable) Reachability = NetworkReachability.NotReachable;
        if (CurrentUser == null) return;
        try { world?.SimulatePlayers(); }
        catch (Exception e) { VududuzLogger.LogReportedException(e, nameof(SimulatePlayers)); }
    }

    Task<bool> Execute(Action<Session> work) => Ask(session =>
    {
        work(session);
        return true;
    });

    Task<T> Ask<T>(Func<Session, T> work, bool needsNetwork = true) => Ask(work, result => result, needsNetwork);

    /// Runs a function on the local server's world, after `before` if that is given, and returns its result as converted by `onArrival`. The result is posted
    /// like the database events that the function causes, so that it arrives after them. With needsNetwork, the call fails while the computer is offline.
    Task<TAnswer> Ask<T, TAnswer>(Func<Session, T> work, Func<T, TAnswer> onArrival, bool needsNetwork = true, Func<Session, Task>? before = null)
    {
        var answer = new TaskCompletionSource<TAnswer>();
        Post(async () =>
        {
            try
            {
                var session = await Session;
                if (needsNetwork && Reachability == NetworkReachability.NotReachable)
                    throw new CloudException(CloudException.Unavailable, "There is no connection");
                if (before != null) await before(session);
                var result = work(session);
                PostWhenSaved(isKept =>
                {
                    if (isKept) Arrive(result);
                    else answer.SetException(new CloudException(CloudException.Unavailable, "The world's file is gone"));
                });
            }
            catch (Exception e) { PostWhenSaved(_ => answer.SetException(e)); }
        });
        return answer.Task;

        void Arrive(T result)
        {
            try { answer.SetResult(onArrival(result)); }
            catch (Exception e) { answer.SetException(e); }
        }
    }

    /// Fights the simulated battles that must be finished before this server function can answer. Simultaneous calls wait for one another, so that no battle
    /// is fought twice.
    Task Fight(Session session, string function)
    {
        return runningBattles = FightAfter(runningBattles);

        async Task FightAfter(Task earlier)
        {
            await earlier;
            try
            {
                while (!isClosed && session.BattleBefore(function) is { } battle)
                {
                    if (worksInBackground) await Task.Run(battle.Fight);
                    else battle.Fight();
                    if (!isClosed) session.Settle(battle);
                }
            }
            catch (Exception e) { VududuzLogger.LogReportedException(e, nameof(Fight)); }
        }
    }

    /// Passes messages to the game in their order, each one only when all changes so far have been written to the disk. Otherwise the game could rely on
    /// changes that a power cut has undone.
    /// <param name="notify">Is told whether the disk has the change.</param>
    void PostWhenSaved(Action<bool> notify)
    {
        pendingPosts = PostAfter(pendingPosts, world?.Store.Flushed ?? Task.CompletedTask);

        async Task PostAfter(Task earlier, Task kept)
        {
            await earlier;
            await kept.ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing | ConfigureAwaitOptions.ContinueOnCapturedContext);
            Post(() => notify(kept.IsCompletedSuccessfully));
        }
    }

    void Post(Action work) => context.Post(_ =>
    {
        if (!isClosed) work();
    }, null);
}
