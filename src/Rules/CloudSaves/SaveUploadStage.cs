namespace Game.CloudSaves;

/// The progress or result of the last upload.
public enum SaveUploadStage
{
    Idle = 0,
    Starting = 1,
    SkippedSyncingFromOtherDevice = 2,
    MetadataFetch = 3,
    CloudDownload = 4,
    ReplacedFromCloud = 5,
    BlockedNewerCloudVersion = 6,
    DifferentDeviceBackup = 7,
    PutStream = 9,
    Finished = 10,
    AbortedCloudChanged = 11,
}
