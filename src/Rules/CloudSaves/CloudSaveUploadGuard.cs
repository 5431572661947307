namespace Game.CloudSaves;

/// Checks right before an upload whether the cloud save is still the one that was compared with the local save.
public static class CloudSaveUploadGuard
{
    public enum Decision { Upload, AbortCloudChanged, AbortCloudUnreadable }

    /// Decides whether a save may be uploaded to the cloud. `compared` is the cloud save with which the local one was compared, `current` the one that is
    /// there now, or null if it can't be read.
    public static Decision Decide(CloudSaveIdentity compared, CloudSaveIdentity? current, string localDeviceGuid, bool forceUpload) => current switch
    {
        _ when forceUpload => Decision.Upload,
        null => Decision.AbortCloudUnreadable,
        { exists: false } => Decision.Upload,
        { } now when now.deviceGuid == localDeviceGuid || now == compared => Decision.Upload,
        _ => Decision.AbortCloudChanged,
    };
}

public readonly record struct CloudSaveIdentity(bool exists, string deviceGuid, string savesCounter, long generation)
{
    public static readonly CloudSaveIdentity NoCloudSave = new(false, "", "", 0);

    public static CloudSaveIdentity FromMetaData(IReadOnlyDictionary<string, string> metaData, long generation) =>
        new(true, metaData.DeviceGuid, metaData.GetValueOrDefault(SaveSummary.SavesCounter, ""), generation);

    public override string ToString() => exists ? $"guid={deviceGuid} savesCounter={savesCounter} generation={generation}" : "none";
}
