namespace Infrastructure.Cloud;

/// Stores files in the user's own folder, "UserSaveFiles/{id}/".
public interface IObjectStorage
{
    /// Uploads a file. The caller must not change the bytes afterwards.
    Task<ObjectMetadata> Put(string path, byte[] bytes, IReadOnlyDictionary<string, string>? metadata);
    Task<ObjectMetadata> GetMetadata(string path);
    Task<byte[]> GetBytes(string path);
    /// Changes some metadata of a file and keeps the rest.
    Task ChangeMetadata(string path, IReadOnlyDictionary<string, string> changes);
    /// Deletes a file from the cloud storage. With a `generation`, only if the file still has this version; otherwise fails as if the file didn't exist.
    Task Delete(string path, long? generation = null);
}

/// A file's metadata. The generation rises with each write.
public sealed record ObjectMetadata(long Generation, long Size, IReadOnlyDictionary<string, string> Custom)
{
    /// The key of the number of days on which a save was played. The cloud keeps versions of several days.
    public const string DaysPlayed = "num_of_days_playing";
}
