namespace Infrastructure.Cloud;

/// A tree of JSON values, such as the one at "users/{id}".
public interface IRealtimeDatabase
{
    Task<DataSnapshot> Read(DatabaseQuery query);
    /// Tells the present value, and then every new one.
    IDisposable Listen(DatabaseQuery query, Action<DataSnapshot> onValue, Action<CloudException> onError);
    Task Write(string path, bool value);
}

/// A node, or those of its children that are chosen by one of their own. EqualTo and StartAt are JSON values.
public sealed record DatabaseQuery(string Path, string? OrderByChild = null, string? EqualTo = null, string? StartAt = null, int? LimitToFirst = null)
{
    public static implicit operator DatabaseQuery(string path) => new(path);
}
