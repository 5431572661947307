namespace Infrastructure.Cloud;

public static class DatabaseChildListenerExtensions
{
    /// Listens to a query's children: called for each new one in the query's order, and for each removed one, also if it only dropped out of the query's
    /// limit.
    public static IDisposable ListenToChildren(
        this IRealtimeDatabase database, DatabaseQuery query, Action<DataSnapshot> onAdded, Action<DataSnapshot> onRemoved, Action<CloudException> onError)
    {
        Dictionary<string, DataSnapshot> known = [];
        return database.Listen(query, value =>
        {
            var (old, present) = (known, value.Children());
            known = present.ToDictionary(child => child.Key);
            foreach (var child in present.Where(child => !old.ContainsKey(child.Key))) onAdded(child);
            foreach (var gone in old.Values.Where(child => !known.ContainsKey(child.Key))) onRemoved(gone);
        }, onError);
    }
}
