namespace Infrastructure.Cloud;

/// Files in the user's own folder, "UserSaveFiles/{id}/".
public interface IObjectStorage
{
    /// The bytes belong to the storage from here on.
    Task<ObjectMetadata> Put(string path, byte[] bytes, IReadOnlyDictionary<string, string>? metadata);
    Task<ObjectMetadata> GetMetadata(string path);
    Task<byte[]> GetBytes(string path);
    /// The other keys stay.
    Task ChangeMetadata(string path, IReadOnlyDictionary<string, string> changes);
    /// With a generation, any other counts as not found.
    Task Delete(string path, long? generation = null);
}

/// Each write raises the generation.
public sealed record ObjectMetadata(long Generation, long Size, IReadOnlyDictionary<string, string> Custom);
