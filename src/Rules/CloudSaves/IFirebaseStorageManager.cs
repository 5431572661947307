namespace Game.CloudSaves;

/// The files of the user who is signed in. Nothing here throws, and nothing waits longer than a minute for an answer.
public interface IFirebaseStorageManager
{
    /// Unknown also when the cloud could not be asked.
    FileStatus Status { get; }
    IReadOnlyDictionary<string, string>? onlineMetaData { get; }
    /// The generation of the cloud save whose metadata was fetched last.
    long? Generation { get; }
    SaveUploadStage CurrentSaveUploadStage { get; }

    /// True while no upload is tried: after a failure, or if the game has to start again first.
    bool IsUploadPaused();
    /// First compares the saves: a newer one of another device replaces this one instead. If it shall only compare, bytes may be null.
    Task<bool> UploadSaveFile(byte[]? bytes, IReadOnlyDictionary<string, string> newMetaData,
        bool shouldOnlyCheckMultiDevice = false, bool forceUpload = false);
    Task<bool> UploadSupportSaveFile(byte[] bytes, IReadOnlyDictionary<string, string> newMetaData);
    Task<bool> UploadBackupSaveFile(byte[] bytes, IReadOnlyDictionary<string, string> newMetaData, string saveFilePrefix = "");
    Task<bool> UploadMigrationBackupSaveFile(byte[] bytes);
    Task<bool> UploadBattleSaveFile(byte[] bytes, IReadOnlyDictionary<string, string> newMetaData);
    /// Null if it has failed. Instead of a user's id, the whole path of a file works, too.
    Task<byte[]?> GetSaveDataFromCloud(string? userId = null);
    Task RefreshSavedFileMetaData();
    /// With a generation, only that save is deleted, and not one that has come since. True if it is gone.
    Task<bool> DeletePlayerData(long? generation = null);
    Task OverrideMetaData(IReadOnlyDictionary<string, string> toOverride);
    void ShowCloudSaveRecoveryRestartDialog();
    /// Stops all saving, and asks the player to update the game.
    void BlockSessionForNewerCloudVersion(string source, string? cloudVersion);
}

public enum FileStatus { Unknown, NoFile, HasFile }
