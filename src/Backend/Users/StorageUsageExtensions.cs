using Backend.Store;

namespace Backend.Users;

/// Measures how many bytes each user has stored on the server. Database records from before this measurement was introduced aren't included.
static class StorageUsageExtensions
{
    extension(BackendStore store)
    {
        public long StoredBytesOf(string userId) => store.RecordBytesOf(userId) + store.SizeOf(SaveHistory.FolderOf(userId));

        public void NoteGrowth(string userId, long growth) => store.Write(PathOf(userId), Math.Max(0, store.RecordBytesOf(userId) + growth));

        long RecordBytesOf(string userId) => (long?)store.Read(PathOf(userId)) ?? 0;
    }

    static string PathOf(string userId) => $"stored/{userId}";
}
