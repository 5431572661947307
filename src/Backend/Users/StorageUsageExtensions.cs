using Backend.Store;

namespace Backend.Users;

/// Counts how many bytes each user has stored on the server. What others store for a user is only included after Recount.
static class StorageUsageExtensions
{
    extension(BackendStore store)
    {
        public long StoredBytesOf(string userId) => store.RecordBytesOf(userId) + store.SizeOf(SaveHistory.FolderOf(userId));

        public void NoteGrowth(string userId, long growth) => store.Write(PathOf(userId), Math.Max(0, store.RecordBytesOf(userId) + growth));

        public void Recount(string userId) => store.Write(PathOf(userId), store.Measure(userId));

        long RecordBytesOf(string userId) => (long?)store.Read(PathOf(userId)) ?? 0;
    }

    static string PathOf(string userId) => $"stored/{userId}";
}
