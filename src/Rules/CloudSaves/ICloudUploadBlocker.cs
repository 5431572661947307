namespace Game.CloudSaves;

/// A screen such as that of a result, which no question about another device may interrupt.
public interface ICloudUploadBlocker
{
    bool IsShowing { get; }
}
