/*
 * Turns each database and file request into work that `Ask` or `Execute` posts to the game's
 * context and runs on the session, so callers get a task at once and its result after a later
 * post. Listeners take the same route, but their values keep coming through `PostWhenSaved`. The
 * shared `subscriptions` set decides whether a listener is still on.
 */
using Infrastructure.Cloud;

namespace Backend.Local;

/// The part that gives access to the local world's database and files.
public sealed partial class LocalCloud : IRealtimeDatabase, IObjectStorage
{
    readonly HashSet<Subscription> subscriptions = [];

    public Task<DataSnapshot> Read(DatabaseQuery query) => Ask(session => session.Read(query));

    public IDisposable Listen(DatabaseQuery query, Action<DataSnapshot> onValue, Action<CloudException> onError)
    {
        var subscription = new Subscription(subscriptions);
        _ = Ask(session =>
        {
            try
            {
                // Runs after `Listen` has returned, so the caller may already have disposed the
                // subscription; then no listener is attached.
                if (subscription.IsOn) subscription.Listener = session.Listen(query, value => Deliver(onValue, value), error => Deliver(onError, error));
            }
            catch (CloudException denial) { Deliver(onError, denial); }
            return true;
        }, needsNetwork: false);
        return subscription;

        void Deliver<T>(Action<T> receiver, T value) => PostWhenSaved(isKept =>
        {
            // Checked on arrival, since the subscription can end while the message waits for the
            // disk.
            if (isKept && subscription.IsOn) receiver(value);
        });
    }

    public Task Write(string path, bool value) => Execute(session => session.Write(path, value));

    public Task<ObjectMetadata> Put(string path, byte[] bytes, IReadOnlyDictionary<string, string>? metadata)
    {
        // Copied now because the work runs later, when the caller may have changed the dictionary.
        var copy = metadata?.ToDictionary() ?? [];
        return Ask(session => session.Put(path, bytes, copy));
    }

    public Task<ObjectMetadata> GetMetadata(string path) => Ask(session => session.GetMetadata(path));

    public Task<byte[]> GetBytes(string path) => Ask(session => session.GetBytes(path));

    public Task ChangeMetadata(string path, IReadOnlyDictionary<string, string> changes) => Execute(session => session.ChangeMetadata(path, changes));

    /// <summary>
    /// Null deletes whatever generation is present; 3 while 4 is stored fails with ObjectNotFound.
    /// </summary>
    public Task Delete(string path, long? generation = null) => Execute(session => session.Delete(path, generation));

    sealed class Subscription : IDisposable
    {
        readonly HashSet<Subscription> all;

        public Subscription(HashSet<Subscription> all) => (this.all = all).Add(this);

        public IDisposable? Listener { get; set; }
        public bool IsOn => all.Contains(this);

        public void Dispose()
        {
            // Removal turns `IsOn` false, which also silences messages already queued. `Listener`
            // is still null if the request hasn't run.
            all.Remove(this);
            Listener?.Dispose();
        }
    }
}
