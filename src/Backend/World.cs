using System.Text.Json.Nodes;
using Backend.Database;
using Backend.Store;
using Backend.Users;
using Infrastructure.Clocks;
using Infrastructure.Cloud;
using Infrastructure.Content;
using Infrastructure.Logging;
using Infrastructure.Wiring;
using Microsoft.Data.Sqlite;

namespace Backend;

/// The online world, for any number of sessions. Its host calls it one after another, and each call is one transaction.
public sealed class World : IDisposable
{
    const string RemoteValuesFile = "online/remote-config.json";

    readonly Container services;

    /// <param name="game">The clock, and what functions ask of the game through the interfaces beside the seam.</param>
    public World(BackendStore store, Container game)
    {
        Store = store;
        Clock = game.Get<ITimeProvider>();
        services = new("Backend", game);
        services.BindInstance(store);
        Router = new(services);
        Accounts = new(store, Clock);
        Listeners = new();
    }

    public BackendStore Store { get; }
    public Dictionary<string, string> RemoteValues => field ??= ReadRemoteValues();

    internal ITimeProvider Clock { get; }
    internal FunctionRouter Router { get; }
    internal Accounts Accounts { get; }
    internal Listeners Listeners { get; }

    /// Whoever listens hears of the changes after the commit, and before this returns.
    public T Transact<T>(Func<T> work)
    {
        List<string> changed = [];
        try
        {
            var result = Store.Transact(work, changed);
            Listeners.Tell(changed);
            return result;
        }
        catch (SqliteException e)
        {
            VududuzLogger.LogReportedException(e, nameof(World));
            throw new CloudException(CloudException.Unavailable, e.Message);
        }
    }

    public void Transact(Action work) => Transact(() =>
    {
        work();
        return true;
    });

    /// Other programs may write to the same file.
    public void HearOfOthers()
    {
        try
        {
            if (Store.WasChangedElsewhere()) Listeners.TellAll();
        }
        catch (SqliteException e) { VududuzLogger.LogReportedException(e, nameof(HearOfOthers)); }
    }

    public void Dispose()
    {
        services.Dispose();
        Store.Dispose();
    }

    static Dictionary<string, string> ReadRemoteValues()
    {
        using var file = ContentFile.Open(RemoteValuesFile);
        return JsonNode.Parse(file)!.AsObject().ToDictionary(entry => entry.Key, entry => $"{entry.Value}");
    }
}
