using Backend.Store;
using Infrastructure.Cloud;

namespace Backend.Database;

/// Those of all sessions, by the record or list that each depends on.
sealed class Listeners
{
    readonly Dictionary<string, List<Listener>> byAnchor = [];

    public IEnumerable<string> Anchors => byAnchor.Keys;

    public Listener Add(string anchor, Wish wish, Action onEnded)
    {
        if (!byAnchor.TryGetValue(anchor, out var list)) byAnchor[anchor] = list = [];
        list.Add(new(wish, onEnded: listener =>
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
        var answers = new Dictionary<DatabaseQuery, DataSnapshot>();
        foreach (var listener in anchors.SelectMany(anchor => byAnchor.GetValueOrDefault(anchor) ?? []).ToList()) listener.Tell(answers);
    }
}
