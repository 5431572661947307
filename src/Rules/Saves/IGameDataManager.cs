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
    /// The cloud first, then this device. False, and nothing is deleted, when the cloud could not be told, or the player has to choose a kingdom first.
    Task<bool> DeleteAccount();
    void DeleteDataForNewGame();
}
