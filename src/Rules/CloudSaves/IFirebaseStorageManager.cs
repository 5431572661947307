namespace Game.CloudSaves;

/// Accesses the signed-in user's files in the cloud. No method throws or waits longer than a minute for a response.
public interface IFirebaseStorageManager
{
    /// The status of the cloud save. Also Unknown if the cloud couldn't be reached.
    FileStatus Status { get; }
    IReadOnlyDictionary<string, string>? onlineMetaData { get; }
    /// The version number that the cloud storage has given to the save whose metadata were fetched last. Null if there is no cloud save.
    long? Generation { get; }
    SaveUploadStage CurrentSaveUploadStage { get; }

    /// True while no saves can be uploaded to the cloud: after a failure, or when the game must be restarted.
    bool IsUploadPaused();
    /// Uploads a save, unless another device has uploaded a newer one, which then replaces the local save. True if it was uploaded. With
    /// shouldOnlyCheckMultiDevice, nothing is uploaded, bytes may be null, and true means that the save could be uploaded.
    Task<bool> UploadSaveFile(byte[]? bytes, IReadOnlyDictionary<string, string> newMetaData,
        bool shouldOnlyCheckMultiDevice = false, bool forceUpload = false);
    Task<bool> UploadSupportSaveFile(byte[] bytes, IReadOnlyDictionary<string, string> newMetaData);
    Task<bool> UploadBackupSaveFile(byte[] bytes, IReadOnlyDictionary<string, string> newMetaData, string saveFilePrefix = "");
    Task<bool> UploadMigrationBackupSaveFile(byte[] bytes);
    Task<bool> UploadBattleSaveFile(byte[] bytes, IReadOnlyDictionary<string, string> newMetaData);
    /// Downloads a save, by default that of the signed-in user. Null if there is none or the download has failed. Accepts the complete path of a file instead
    /// of a user's id.
    Task<byte[]?> GetSaveDataFromCloud(string? userId = null);
    Task RefreshSavedFileMetaData();
    /// Deletes the cloud save. With a `generation`, the version number of a certain save, a newer save isn't deleted. True if the save no longer exists.
    Task<bool> DeletePlayerData(long? generation = null);
    Task OverrideMetaData(IReadOnlyDictionary<string, string> toOverride);
    void ShowCloudSaveRecoveryRestartDialog();
    /// Disables saving and asks the player to update the game. Called when the cloud save was made by a newer version.
    void BlockSessionForNewerCloudVersion(string source, string? cloudVersion);
}

public enum FileStatus { Unknown, NoFile, HasFile }
