using System.Text.Json;

namespace Infrastructure.Cloud;

/// The value at a database path. Null if there is none.
public sealed record DataSnapshot(string Path, string? Json)
{
    public string Key => Path[(Path.LastIndexOf('/') + 1)..];
    public bool Exists => Json != null;

    /// The children of this value, in the order of the query.
    public IReadOnlyList<DataSnapshot> Children()
    {
        if (Json is not ['{', ..]) return [];
        using var document = JsonDocument.Parse(Json);
        return [.. document.RootElement.EnumerateObject().Select(child => new DataSnapshot($"{Path}/{child.Name}", child.Value.GetRawText()))];
    }
}
