namespace Game.CloudSaves;

/// Just before the write: is the cloud save still the one that the upload has compared itself with?
public static class CloudSaveUploadGuard
{
    public enum Decision { Upload, AbortCloudChanged, AbortCloudUnreadable }

    /// The current one is null when it could not be read.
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
