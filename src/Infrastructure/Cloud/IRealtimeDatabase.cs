namespace Infrastructure.Cloud;

/// A tree of JSON values, such as the one at "users/{id}".
public interface IRealtimeDatabase
{
    Task<DataSnapshot> Read(DatabaseQuery query);
    /// Tells the present value, and then every new one.
    IDisposable Listen(DatabaseQuery query, Action<DataSnapshot> onValue, Action<CloudException> onError);
    Task Write(string path, bool value);
}

/// A node, or those of its children that are chosen by one of their own. EqualTo, StartAt and EndAt are JSON values; of the children with the last of these,
/// EndAtKey is the last one taken.
public sealed record DatabaseQuery(
    string Path, string? OrderByChild = null, string? EqualTo = null, string? StartAt = null, int? LimitToFirst = null,
    string? EndAt = null, string? EndAtKey = null, int? LimitToLast = null)
{
    public static implicit operator DatabaseQuery(string path) => new(path);
}
