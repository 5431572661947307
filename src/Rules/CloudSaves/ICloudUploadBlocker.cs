namespace Game.CloudSaves;

/// A screen, such as a battle's result, that must not be interrupted by a question about another device's save.
public interface ICloudUploadBlocker
{
    bool IsShowing { get; }
}
