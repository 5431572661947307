using Backend.Store;
using Infrastructure.Cloud;

namespace Backend.Database;

/// Those of all sessions, by the record or list that each depends on.
sealed class Listeners
{
    readonly Dictionary<string, List<Listener>> byAnchor = [];

    public IEnumerable<string> Anchors => byAnchor.Keys;

    public Listener Add(string anchor, Func<DataSnapshot> read, Action<DataSnapshot> onValue, Action<CloudException> onError, Action onEnded)
    {
        if (!byAnchor.TryGetValue(anchor, out var list)) byAnchor[anchor] = list = [];
        list.Add(new(read, onValue, onError, onEnded: listener =>
        {
            list.Remove(listener);
            if (list.Count == 0) byAnchor.Remove(anchor);
            onEnded();
        }));
        return list[^1];
    }

    public void Tell(IEnumerable<string> changedPaths) => TellAt(changedPaths.SelectMany(path => (string[])[path, BackendStore.ParentOf(path)]).Distinct());

    public void TellAll() => TellAt(byAnchor.Keys);

    void TellAt(IEnumerable<string> anchors)
    {
        foreach (var listener in anchors.SelectMany(anchor => byAnchor.GetValueOrDefault(anchor) ?? []).ToList()) listener.Tell();
    }
}
