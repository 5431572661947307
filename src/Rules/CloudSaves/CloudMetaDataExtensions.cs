namespace Game.CloudSaves;

/// Reads the text entries in the metadata of a cloud save.
static class CloudMetaDataExtensions
{
    extension(IReadOnlyDictionary<string, string> metaData)
    {
        public string DeviceGuid => metaData.GetValueOrDefault(SaveSummary.DeviceGuid, "");
        public string DeviceName => metaData.GetValueOrDefault(SaveSummary.Device, "Unknown");
        public string? AppVersion => metaData.GetValueOrDefault(SaveSummary.Version);
        public bool IsForcedBySupport => metaData.GetValueOrDefault(SaveSummary.ForcedBySupport) == "true";
    }
}
