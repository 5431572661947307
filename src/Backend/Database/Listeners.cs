using Backend.Store;
using Infrastructure.Cloud;

namespace Backend.Database;

/// All database listeners of all sessions, by the record or list on which each depends.
sealed class Listeners
{
    /// The most listeners that one user may have for the same query: one for each device, and for connections that broke unnoticed.
    const int MaxAlike = 16;

    readonly Dictionary<string, List<Listener>> byAnchor = [];
    readonly Dictionary<string, int> byUser = [];

    public IEnumerable<string> Anchors => byAnchor.Keys;

    public bool HasRoomFor(string userId, string anchor, int most) =>
        byUser.GetValueOrDefault(userId) < most && byAnchor.GetValueOrDefault(anchor)?.Count(listener => listener.UserId == userId) is not >= MaxAlike;

    public Listener Add(string userId, string anchor, ListenerCallbacks listenerCallbacks)
    {
        if (!byAnchor.TryGetValue(anchor, out var list)) byAnchor[anchor] = list = [];
        byUser[userId] = byUser.GetValueOrDefault(userId) + 1;
        list.Add(new(userId, listenerCallbacks, onEnded: listener =>
        {
            list.Remove(listener);
            if (list.Count == 0) byAnchor.Remove(anchor);
            if (--byUser[userId] == 0) byUser.Remove(userId);
        }));
        return list[^1];
    }

    public void Notify(IEnumerable<string> changedPaths) => NotifyAt(changedPaths.SelectMany(path => (string[])[path, BackendStore.ParentOf(path)]).Distinct());

    public void NotifyAll() => NotifyAt(byAnchor.Keys);

    void NotifyAt(IEnumerable<string> anchors)
    {
        var snapshots = new Dictionary<DatabaseQuery, DataSnapshot>();
        foreach (var listener in anchors.SelectMany(anchor => byAnchor.GetValueOrDefault(anchor) ?? []).ToList()) listener.Notify(snapshots);
    }
}
