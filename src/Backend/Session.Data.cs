using Backend.Database;
using Backend.Users;
using Infrastructure.Cloud;
using Infrastructure.Logging;

namespace Backend;

/// The part of a client's connection to the online world that gives access to the database and to the user's files.
public sealed partial class Session
{
    const int MetadataBytes = 16 << 10;

    public DataSnapshot Read(DatabaseQuery query) => world.Transact(() =>
    {
        if (UserId != null) world.Prepare(query.Path);
        return ReadNow(query);
    });

    /// Listens to a query. Throws without the right to read it; if that is lost later, onError is called once and nothing follows.
    public IDisposable Listen(DatabaseQuery query, Action<DataSnapshot> onValue, Action<CloudException> onError)
    {
        if (AccessRules.Find(query, UserId) is not { MayListen: true } permittedQuery
            || !world.Listeners.HasRoomFor(RequiredUserId, permittedQuery.Anchor, limits.Listeners))
            throw Denied();
        world.Transact(() => world.Prepare(query.Path));
        var listener = world.Listeners.Add(RequiredUserId, permittedQuery.Anchor,
            new(() => ReadNow(query), () => permittedQuery.IsForAll && UserId != null ? query : null, onValue, onError));
        listener.Notify();
        return listener;
    }

    public void Write(string path, bool value) => world.Transact(() => ApplyStorageLimit(() =>
    {
        world.Store.Write(AccessRules.MayWrite(path, RequireUser().UserId) ? path : throw Denied(), value);
        return true;
    }));

    public ObjectMetadata Put(string path, byte[] bytes, IReadOnlyDictionary<string, string> metadata) => world.Transact(() =>
    {
        if (bytes.Length > limits.ObjectBytes || !HasRoomFor(bytes.Length)) throw Denied();
        var before = world.Store.StoredBytesOf(RequiredUserId);
        var stored = world.Store.PutObject(CheckedPath(path), bytes, Checked(metadata));
        return limits.MayGrow(world.Store.StoredBytesOf(RequiredUserId) - before) ? stored : throw Denied();
    });

    public ObjectMetadata GetMetadata(string path) => world.Transact(() => Present(path));

    public byte[] GetBytes(string path) => world.Transact(() => world.Store.ReadObject(CheckedPath(path)) ?? throw NotFound());

    public void ChangeMetadata(string path, IReadOnlyDictionary<string, string> changes) => world.Transact(() =>
    {
        var present = Present(path);
        var metadata = present.Custom.ToDictionary();
        foreach (var (key, value) in changes) metadata[key] = value;
        world.Store.SetObjectMetadata(path, present.Generation, Checked(metadata));
    });

    public void Delete(string path, long? generation) => world.Transact(() =>
    {
        var present = Present(path).Generation;
        if (present != (generation ?? present)) throw NotFound();
        world.Store.DeleteObject(path);
    });

    DataSnapshot ReadNow(DatabaseQuery query) => new(query.Path, (AccessRules.Find(query, UserId) ?? throw Denied()).Read(world.Store));

    ObjectMetadata Present(string path) => world.Store.FindObject(CheckedPath(path)) ?? throw NotFound();

    string CheckedPath(string path) => path.Split('/') is [SaveHistory.Folder, var owner, var file]
        && SaveHistory.CanBeFile(file) && owner == RequireUser().UserId ? path : throw Denied();

    /// Runs a change of records and applies the user's storage limit, which counts records and files together.
    T ApplyStorageLimit<T>(Func<T> work)
    {
        if (limits.StoredBytes == long.MaxValue) return work();
        var userId = RequiredUserId;
        var (answer, growth) = world.Store.Count(work, userId);
        if (growth == 0) return answer;
        world.Store.NoteGrowth(userId, growth);
        return (growth < 0 || HasRoomFor(0)) && limits.MayGrow(growth) ? answer : throw Denied();
    }

    /// True if the user may store this many bytes more. Before he is refused, his records are measured anew, since their count can be too high.
    bool HasRoomFor(long bytes)
    {
        if (world.Store.StoredBytesOf(RequiredUserId) <= limits.StoredBytes - bytes) return true;
        world.Store.Recount(RequiredUserId);
        if (world.Store.StoredBytesOf(RequiredUserId) <= limits.StoredBytes - bytes) return true;
        VududuzLogger.LogReportedError($"{RequiredUserId} has reached the limit of {limits.StoredBytes >> 20} MB, so nothing more is stored for this user");
        return false;
    }

    static IReadOnlyDictionary<string, string> Checked(IReadOnlyDictionary<string, string> metadata) =>
        metadata.Sum(entry => entry.Key.Length + entry.Value.Length) <= MetadataBytes ? metadata : throw Denied();

    static CloudException NotFound() => new(CloudException.ObjectNotFound, "Object does not exist");
}
