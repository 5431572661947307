using Backend.Database;
using Backend.Users;
using Infrastructure.Cloud;

namespace Backend;

/// The database and the files.
public sealed partial class Session
{
    int listeners;

    public DataSnapshot Read(DatabaseQuery query) => world.Transact(() =>
    {
        if (UserId != null) world.Prepare(query.Path);
        return ReadNow(query);
    });

    /// A listener that is denied hears so once, and nothing more.
    public IDisposable Listen(DatabaseQuery query, Action<DataSnapshot> onValue, Action<CloudException> onError)
    {
        if (listeners >= limits.Listeners || Access.Find(query, UserId) is not { MayListen: true } reading) throw Denied();
        world.Transact(() => world.Prepare(query.Path));
        var listener = world.Listeners.Add(reading.Anchor, new(() => ReadNow(query), () => reading.IsForAll && UserId != null ? query : null, onValue, onError), onEnded: () => listeners--);
        listeners++;
        listener.Tell();
        return listener;
    }

    public void Write(string path, bool value) => world.Transact(() => world.Store.Write(Access.MayWrite(path, User().UserId) ? path : throw Denied(), value));

    public ObjectMetadata Put(string path, byte[] bytes, IReadOnlyDictionary<string, string> metadata) =>
        world.Transact(() => world.Store.PutObject(Own(path), bytes.Length <= limits.ObjectBytes && world.Store.SizeOf(KeptSaves.FolderOf(Me)) <= limits.FolderBytes - bytes.Length ? bytes : throw Denied(), metadata));

    public ObjectMetadata GetMetadata(string path) => world.Transact(() => Present(path));

    public byte[] GetBytes(string path) => world.Transact(() => world.Store.ReadObject(Own(path)) ?? throw NotFound());

    public void ChangeMetadata(string path, IReadOnlyDictionary<string, string> changes) => world.Transact(() =>
    {
        var present = Present(path);
        var metadata = present.Custom.ToDictionary();
        foreach (var (key, value) in changes) metadata[key] = value;
        world.Store.SetObjectMetadata(path, present.Generation, metadata);
    });

    public void Delete(string path, long? generation) => world.Transact(() =>
    {
        var present = Present(path).Generation;
        if (present != (generation ?? present)) throw NotFound();
        world.Store.DeleteObject(path);
    });

    DataSnapshot ReadNow(DatabaseQuery query) => new(query.Path, (Access.Find(query, UserId) ?? throw Denied()).Read(world.Store));

    ObjectMetadata Present(string path) => world.Store.FindObject(Own(path)) ?? throw NotFound();

    string Own(string path) => path.Split('/') is [KeptSaves.Folder, var owner, var file] && KeptSaves.CanBeFile(file) && owner == User().UserId ? path : throw Denied();

    static CloudException NotFound() => new(CloudException.ObjectNotFound, "Object does not exist");
}
