/*
 * Reads, writes and deletes the signed-in user's files in the cloud storage, and holds the state
 * that the upload and replacement steps share. Storage calls go through small wrappers that turn
 * exceptions into null, false or a file status, so callers test results and don't catch.
 * FetchMetaData publishes what it finds in Status, onlineMetaData and Generation, while FindFile
 * just returns it. Put is the common way to upload regular saves and copies, and it starts or
 * clears the shared cooldown.
 */
using Game.Analytics;
using Game.Cloud;
using Game.Notifications;
using Game.Players;
using Game.Saves;
using Infrastructure.Cloud;
using Infrastructure.Logging;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using MetaData = System.Collections.Generic.IReadOnlyDictionary<string, string>;

namespace Game.CloudSaves;

public sealed partial class FirebaseStorageManager(
    ICloud cloud, IFirebaseStateProvider state, LastSyncedSaveStore lastSyncedSaveStore, IDataFileLoader loader, IDataFileSaver saver,
    SaveBlockReasonTracker blocks, ILocalPlayerProvider players, IProjectContextSignalBus signals, IAnalyticsManager analytics,
    IFrameScheduler frameScheduler, IDeviceNotificationsHelper? reminders = null) : IFirebaseStorageManager
{
    /// <summary>
    /// Also the cooldown's key for regular uploads and the ending of the file names for other
    /// devices' backups.
    /// </summary>
    public const string FILE_NAME_REGULAR = "data.sdm";

    const string FILE_NAME_SUPPORT = "supportdata.sdm", FILE_NAME_BACKUP = "backup.sdm";
    const string FILE_NAME_MIGRATION_BACKUP = "migration_backup.sdm", FILE_NAME_BATTLE_SAVE = "battle.json";
    const string Bucket = "gs://thornvale/";

    /// <summary>
    /// Shared by regular saves and copies: a successful Put of either clears it, while Skips is
    /// asked separately for each file name.
    /// </summary>
    readonly UploadBackoff cooldown = new(state, analytics, frameScheduler);

    public FileStatus Status { get; private set; }
    public MetaData? onlineMetaData { get; private set; }
    public long? Generation { get; private set; }

    /// The id of the signed-in user. Null while the server that stores the cloud saves can't be reached.
    string? User => state is { IsConnectedToInternet: true, IsDependencyCheckOk: true } ? state.UserId : null;

    public static Dictionary<string, string> GetMetaData(PlayerSaveData save) => SaveSummary.Of(save).ToMetaData();

    /// <summary>
    /// Asks about the regular save's file name; the copies ask the cooldown about their own names
    /// in UploadCopy.
    /// </summary>
    public bool IsUploadPaused() => isSyncingFromAnotherDevice || cooldown.Skips(FILE_NAME_REGULAR);

    public Task<bool> UploadSupportSaveFile(byte[] bytes, MetaData newMetaData) => UploadCopy(FILE_NAME_SUPPORT, bytes, newMetaData);

    /// <summary>
    /// The prefix goes directly before the name, so "old_" gives "old_backup.sdm", and an empty
    /// prefix gives "backup.sdm".
    /// </summary>
    public Task<bool> UploadBackupSaveFile(byte[] bytes, MetaData newMetaData, string saveFilePrefix)
        => UploadCopy(saveFilePrefix + FILE_NAME_BACKUP, bytes, newMetaData);

    public Task<bool> UploadMigrationBackupSaveFile(byte[] bytes) => UploadCopy(FILE_NAME_MIGRATION_BACKUP, bytes, null);

    public Task<bool> UploadBattleSaveFile(byte[] bytes, MetaData newMetaData) => UploadCopy(FILE_NAME_BATTLE_SAVE, bytes, newMetaData);

    public async Task<byte[]?> GetSaveDataFromCloud(string? userId = null)
    {
        // A signed-in user and a connection are required even if another user's id or a complete
        // path is given.
        if (UserFor("downloading") is not { } me) return null;
        // An argument that starts with the bucket's address loses that part, and the rest is used
        // as the path. Anything else is taken for a user's id and goes through PathOf.
        try { return await cloud.Storage.GetBytes(userId?.StartsWith(Bucket) == true ? userId[Bucket.Length..] : PathOf(userId ?? me)).Within(frameScheduler); }
        catch (Exception e)
        {
            // A missing file and a failed download both return null; the log entry is what tells
            // them apart.
            if (!IsNotFound(e)) VududuzLogger.LogError($"Could not download data from cloud storage, result: {e.Message}.");
            return null;
        }
    }

    public Task RefreshSavedFileMetaData() => FetchMetaData(User);

    /// <summary>
    /// Uses state.UserId instead of User, because User is also null when offline, and being offline
    /// must not look like having nothing to delete. With no user there is no file, hence true.
    /// </summary>
    public async Task<bool> DeletePlayerData(long? generation = null)
    {
        if (!state.IsDependencyCheckOk) return false;
        if (state.UserId is not { } me) return true;
        // The filter on the first catch lets a missing file fall through to the second, which
        // counts it as success.
        try { await cloud.Storage.Delete(PathOf(me), generation).Within(frameScheduler); }
        catch (Exception e) when (!IsNotFound(e))
        {
            VududuzLogger.LogError($"Cloudsave: DeletePlayerData failed path={PathOf(me)} exception={e.Message}");
            return false;
        }
        catch (CloudException) { }                                // the file is already deleted
        return true;
    }

    /// <summary>
    /// Does nothing without a reachable user, and a failure is just logged, so callers can't tell
    /// whether the metadata changed.
    /// </summary>
    public async Task OverrideMetaData(MetaData toOverride)
    {
        try
        {
            if (User is { } me) await cloud.Storage.ChangeMetadata(PathOf(me), toOverride).Within(frameScheduler);
        }
        catch (Exception e) { VududuzLogger.LogWarning($"Cloudsave: the metadata stays as it is: {e.Message}"); }
    }

    /// Fetches the metadata of the cloud save. The save counts as missing only if the storage confirms it: if it just can't be read, a new game must not
    /// overwrite it.
    async Task<CloudFile> FetchMetaData(string? userId)
    {
        // Reset before the wait, so that nobody takes the status of an earlier fetch for the
        // current one.
        Status = FileStatus.Unknown;
        var file = userId == null ? CloudFile.Unreadable : await FindFile(PathOf(userId));
        Status = file.Status;
        // An empty dictionary, not null, after a failed read or for a missing file, so Status must
        // be used to tell these cases apart.
        onlineMetaData = file.MetaData;
        Generation = file.Identity is { exists: true } identity ? identity.generation : null;
        return file;
    }

    /// <summary>
    /// Leaves the published state alone, which lets Overwrite look at the cloud again without
    /// changing Status or Generation.
    /// </summary>
    async Task<CloudFile> FindFile(string path)
    {
        try
        {
            var found = await cloud.Storage.GetMetadata(path).Within(frameScheduler);
            return new(FileStatus.HasFile, found.Custom, CloudSaveIdentity.FromMetaData(found.Custom, found.Generation));
        }
        catch (Exception e)
        {
            if (IsNotFound(e)) return CloudFile.None;
            VududuzLogger.LogWarning($"Cloudsave: metadata read failed path={path} exception={e.Message}");
            return CloudFile.Unreadable;
        }
    }

    /// Uploads a copy of the save for customer support. It is stored separately and never compared with the local save. True if the upload has succeeded.
    async Task<bool> UploadCopy(string file, byte[] bytes, MetaData? metaData) =>
        UserFor("uploading") is { } me && !cooldown.Skips(file) && await Put(PathOf(me, file), bytes, metaData) != null;

    /// <summary>
    /// Null means failure. By then the error is logged and the cooldown scheduled, so callers need
    /// not do either.
    /// </summary>
    async Task<ObjectMetadata?> Put(string path, byte[] bytes, MetaData? metaData)
    {
        try
        {
            var written = await cloud.Storage.Put(path, bytes, metaData).Within(frameScheduler);
            cooldown.Clear();
            return written;
        }
        catch (Exception e)
        {
            VududuzLogger.LogError($"Cloudsave: Could not upload to cloud, path={path} error code:{(e as CloudException)?.Code} msg: {e.Message}");
            cooldown.Schedule(e is CloudException exception ? $"storage_exception:{exception.Code}:{e.Message}" : $"exception:{e.GetType().Name}:{e.Message}");
            return null;
        }
    }

    string? UserFor(string operation)
    {
        // If the message shows both conditions as true, the cause is that no user is signed in.
        if (User == null)
            VududuzLogger.LogWarning(
                $"Cloudsave: Failed {operation} save data, Internet connection={state.IsConnectedToInternet} DependencyCheckOk={state.IsDependencyCheckOk}");
        return User;
    }

    /// <summary>
    /// For user "u1" the default is "UserSaveFiles/u1/data.sdm".
    /// </summary>
    static string PathOf(string userId, string file = FILE_NAME_REGULAR) => $"UserSaveFiles/{userId}/{file}";

    static bool IsNotFound(Exception error) => error is CloudException { Code: CloudException.ObjectNotFound };

    /// <summary>
    /// Identity is NoCloudSave when the storage has confirmed that there is no file, and null when
    /// the file couldn't be read.
    /// </summary>
    sealed record CloudFile(FileStatus Status, MetaData MetaData, CloudSaveIdentity? Identity)
    {
        public static readonly CloudFile None = new(FileStatus.NoFile, new Dictionary<string, string>(), CloudSaveIdentity.NoCloudSave);
        /// <summary>
        /// Must stay below None: static fields are initialised in the order of the text, and None
        /// would still be null here otherwise.
        /// </summary>
        public static readonly CloudFile Unreadable = None with { Status = FileStatus.Unknown, Identity = null };
    }
}
