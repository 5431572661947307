namespace Infrastructure.Cloud;

/// A tree of JSON values with paths such as "users/{id}".
public interface IRealtimeDatabase
{
    Task<DataSnapshot> Read(DatabaseQuery query);
    /// Calls back with the present value, and then with every new one.
    IDisposable Listen(DatabaseQuery query, Action<DataSnapshot> onValue, Action<CloudException> onError);
    Task Write(string path, bool value);
}

/// A query for a node, or for those of its children that match by one of their fields. EqualTo, StartAt and EndAt are JSON values. EndAtKey is the last key
/// taken among children whose field equals EndAt.
public sealed record DatabaseQuery(
    string Path, string? OrderByChild = null, string? EqualTo = null, string? StartAt = null, int? LimitToFirst = null,
    string? EndAt = null, string? EndAtKey = null, int? LimitToLast = null)
{
    public static implicit operator DatabaseQuery(string path) => new(path);
}
