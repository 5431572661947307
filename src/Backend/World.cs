using System.Text.Json.Nodes;
using Backend.Chats;
using Backend.Database;
using Backend.Events;
using Backend.Guilds;
using Backend.Simulation;
using Backend.Store;
using Backend.Users;
using Infrastructure.Clocks;
using Infrastructure.Cloud;
using Infrastructure.Content;
using Infrastructure.Logging;
using Infrastructure.Wiring;
using Microsoft.Data.Sqlite;

namespace Backend;

/// The online world, shared by any number of sessions. Not thread-safe: its host makes one call after another, each in a transaction.
public sealed class World : IDisposable
{
    const string RemoteValuesFile = "online/remote-config.json";

    readonly Container services;
    bool isScrubbed;

    /// <param name="container">Contains the clock, and the game's implementations of the interfaces that functions use.</param>
    public World(BackendStore store, Container container)
    {
        Store = store;
        Clock = container.Get<ITimeProvider>();
        services = new("Backend", container);
        services.BindInstance(store);
        services.Bind<SimulatedPlayerRepository>();
        services.Bind<ChatRepository>();
        services.Bind<GuildRepository>();
        services.Bind<GuildMembershipService>();
        services.Bind<GuildBossRepository>();
        services.Bind<GuildChestTaskTracker>();
        services.Bind<LiveEventParticipationRepository>();
        services.Bind<PlayerSimulation>();
        Router = new(services);
        Accounts = new(store, Clock);
        Tokens = new(store, Clock);
        Listeners = new();
    }

    /// When the world was last open, by the clock of the program that ran it, in Unix milliseconds.
    public static long LastSeen(BackendStore store) => SimulatedPlayerRepository.LastSeenWorld(store);

    public BackendStore Store { get; }
    public ITimeProvider Clock { get; }
    public Dictionary<string, string> RemoteValues => field ??= ReadRemoteValues();

    internal FunctionRouter Router { get; }
    internal Accounts Accounts { get; }
    internal SessionTokenStore Tokens { get; }
    internal Listeners Listeners { get; }

    /// The simulation of other players. Null if the content has no names for them.
    internal PlayerSimulation? PlayerSimulation => services.TryGet<ISimulatedPlayersContent>() is { NameBeginnings.Count: > 0 }
        ? services.Get<PlayerSimulation>() : null;

    public SimulatedPlayerRepository SimulatedPlayers => services.Get<SimulatedPlayerRepository>();

    /// Notes that a server was off, so that guild members don't count as absent for that time.
    public void RecordDowntime() => Transact(() => SimulatedPlayers.RecordDowntime());

    /// Simulates what the other players have done up to now. Called regularly, so that they are also active while no client calls the server.
    public void SimulatePlayers()
    {
        Transact(() =>
        {
            PlayerSimulation?.CatchUp();
            if (PlayerSimulation != null && services.TryGet<ILiveEventScheduler>() != null)
                services.Get<LiveEventParticipationRepository>().Settle(Clock.Now.toTimestamp());
            foreach (var path in Listeners.Anchors.ToList()) Prepare(path);
        });
        Store.Copy(Clock.Now);
    }

    /// Simulates other players for a part of the time since the last run. False if there is more to simulate.
    public bool CatchUpStep() => Transact(() => PlayerSimulation?.CatchUpStep() != false);

    /// Brings simulated players up to date before this path of the database is read, if it contains their data.
    internal void Prepare(string path)
    {
        switch (path.Split('/'))
        {
            case [UserRecords.Full or UserRecords.Public, var id] when SimulatedPlayerRepository.IsSimulated(id): PlayerSimulation?.RefreshRecord(id); break;
            case [UserRecords.Full] or ["chats", ..]: PlayerSimulation?.CatchUp(); break;
        }
    }

    /// Runs the work in a transaction. Listeners are called after the commit, before this returns.
    public T Transact<T>(Func<T> work)
    {
        List<string> changed = [];
        try
        {
            var result = Store.Transact(work, changed);
            Listeners.Notify(changed);
            return result;
        }
        catch (SqliteException e)
        {
            VududuzLogger.LogReportedException(e, nameof(World));
            throw new CloudException(CloudException.Unavailable, e.Message);
        }
    }

    /// Removes data of deleted accounts from the database file, a part at a time. False if there is more to remove.
    public bool ScrubStep()
    {
        try { return isScrubbed || (isScrubbed = Store.ScrubStep()); }
        catch (SqliteException e)
        {
            VududuzLogger.LogReportedException(e, nameof(ScrubStep));
            return isScrubbed = true;
        }
    }

    /// Deletes the user's account and removes him from his guild.
    internal void Delete(string userId)
    {
        isScrubbed = false;
        if (services.TryGet<ISimulatedPlayersContent>() != null) services.Get<GuildRepository>().Leave(userId, Clock.Now.toTimestamp());
        Accounts.Delete(userId);
    }

    public void Transact(Action work) => Transact(() =>
    {
        work();
        return true;
    });

    /// Calls the database listeners if another program has written to the file of the server's database.
    public void CheckExternalChanges()
    {
        try
        {
            if (Store.WasChangedElsewhere()) Listeners.NotifyAll();
        }
        catch (SqliteException e) { VududuzLogger.LogReportedException(e, nameof(CheckExternalChanges)); }
    }

    public void Dispose()
    {
        services.Dispose();
        Store.Dispose();
    }

    static Dictionary<string, string> ReadRemoteValues()
    {
        using var file = ContentFileReader.Open(RemoteValuesFile);
        return JsonNode.Parse(file)!.AsObject().ToDictionary(entry => entry.Key, entry => $"{entry.Value}");
    }
}
