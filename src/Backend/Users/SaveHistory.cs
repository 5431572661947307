using Backend.Store;
using Infrastructure.Cloud;

namespace Backend.Users;

/// Older versions of a user's saves, so that customer support can restore one. Clients can't read them.
public static class SaveHistory
{
    public const string Folder = "UserSaveFiles", Regular = "data.sdm", Backup = "backup.sdm", Battle = "battle.json";

    public static string FolderOf(string userId) => $"{Folder}/{userId}";

    /// True if a client may store a file of this name: a save, a save's copy with a prefix, or a battle that is sent to customer support.
    public static bool CanBeFile(string name)
        => name == Battle || name.Length is > 4 and <= 256 && name.EndsWith(".sdm") && DatabaseKeyValidator.IsValidFirebaseKey(name[..^4]);

    extension(BackendStore store)
    {
        /// All stored versions of the user's saves, with other devices' copies and the last save before the account was deleted.
        public List<StoredObjectSnapshot> SavesOf(string userId)
            => store.Versions(FolderOf(userId)).FindAll(version => version.FileName.EndsWith(Regular) || version.FileName == Backup);

        /// Puts an older version of a save back, marked so that the game loads it at the next start, however far behind its progress is. False when there is
        /// no such version. It may come from an account that the same player has deleted.
        public bool RestoreSave(string userId, long generation, string file = Regular, string? fromUser = null)
        {
            if (store.SavesOf(fromUser ?? userId).Find(version => (version.FileName, version.Generation) == (file, generation)) is not { } kept) return false;
            store.PutObject($"{Folder}/{userId}/{Regular}", kept.Bytes, new Dictionary<string, string>(kept.Metadata) { ["shouldForceLoadSupport"] = "true" });
            return true;
        }
    }
}
