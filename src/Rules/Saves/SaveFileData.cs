using Game.CloudSaves;

namespace Game.Saves;

/// The data of a save file, with its summary.
public sealed record SaveFileData(byte[] bytes, SaveSummary summary)
{
    public Dictionary<string, string> metaData => summary.ToMetaData();
}
