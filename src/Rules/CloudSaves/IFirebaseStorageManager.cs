namespace Game.CloudSaves;

/// The files of the user who is signed in. Nothing here throws, and nothing waits longer than a minute for an answer.
public interface IFirebaseStorageManager
{
    /// Unknown also when the cloud could not be asked.
    FileStatus Status { get; }
    IReadOnlyDictionary<string, string>? onlineMetaData { get; }
    /// Of the cloud save whose metadata was fetched last.
    long? Generation { get; }
    SaveUploadStage CurrentSaveUploadStage { get; }

    /// True while uploads rest: after a failure, and where the game has to start again first.
    bool IsResting();
    /// Compares first: a newer save of another device takes this one's place instead. A mere check needs no bytes.
    Task<bool> UploadSaveFile(byte[]? bytes, IReadOnlyDictionary<string, string> newMetaData, bool shouldOnlyCheckMultiDevice = false, bool forceUpload = false);
    Task<bool> UploadSupportSaveFile(byte[] bytes, IReadOnlyDictionary<string, string> newMetaData);
    Task<bool> UploadBackupSaveFile(byte[] bytes, IReadOnlyDictionary<string, string> newMetaData, string saveFilePrefix = "");
    Task<bool> UploadMigrationBackupSaveFile(byte[] bytes);
    Task<bool> UploadBattleSaveFile(byte[] bytes, IReadOnlyDictionary<string, string> newMetaData);
    /// Null on every failure. In place of a user the whole address of a file will do.
    Task<byte[]?> GetSaveDataFromCloud(string? userId = null);
    Task RefreshSavedFileMetaData();
    /// With a generation, a save that has come since stays. True when that save is gone.
    Task<bool> DeletePlayerData(long? generation = null);
    Task OverrideMetaData(IReadOnlyDictionary<string, string> toOverride);
    void ShowCloudSaveRecoveryRestartDialog();
    /// Nothing more is saved, and the player is asked to update.
    void BlockSessionForNewerCloudVersion(string source, string? cloudVersion);
}

public enum FileStatus { Unknown, NoFile, HasFile }
