namespace Game.Saves;

/// Brings the saves of this device and of the cloud together.
public interface IGameDataManager
{
    event Action? OnBlocked;
    event Action<LoadingState, float>? OnProgress;

    bool DidFinishLoading { get; }
    TimeSpan? TimeElaspedSinceCloudSave { get; }
    bool HasValidLocalData { get; }

    void Load();
    void StartUpdateFromFirebaseStorage(Action<bool>? onComplete);
    void CheckMultiDeviceChanges();
    /// The cloud first, then this device. False when the cloud could not be told: then nothing is deleted.
    Task<bool> DeleteAccount();
    void DeleteDataForNewGame();
}
