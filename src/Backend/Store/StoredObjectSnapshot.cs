/*
 * Bundles a stored object's bytes with its path, generation and metadata.
 */
namespace Backend.Store;

/// <summary>
/// Equality compares Bytes by reference, not content.
/// </summary>
public sealed record StoredObjectSnapshot(string Path, long Generation, byte[] Bytes, IReadOnlyDictionary<string, string> Metadata)
{
    /// <summary>
    /// Without a slash, -1 + 1 = 0 keeps the whole path.
    /// </summary>
    public string FileName => Path[(Path.LastIndexOf('/') + 1)..];
}
