using Game.CloudSaves;

namespace Game.Saves;

/// A save as it stands in its file, and what it tells of itself.
public sealed record SaveCopy(byte[] bytes, SaveSummary summary)
{
    public Dictionary<string, string> metaData => summary.ToMetaData();
}
