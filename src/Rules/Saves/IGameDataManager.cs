namespace Game.Saves;

/// Synchronizes the saves of this device and of the cloud.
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
    /// Deletes the account in the cloud first, then the local data. False, and nothing is deleted, if the cloud can't be reached, or if the player must first
    /// choose between the local save and the cloud save.
    Task<bool> DeleteAccount();
    void DeleteDataForNewGame();
}
