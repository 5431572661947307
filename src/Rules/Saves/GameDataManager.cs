using Game.CloudSaves;
using Infrastructure.Clocks;
using Infrastructure.Device;
using Infrastructure.Logging;

namespace Game.Saves;

public sealed partial class GameDataManager(ICloudSaves cloud, IDataFileLoader loader, IDataFileSaver saver, ITimeProvider timeProvider) : IGameDataManager
{
    Task<CloudComparison>? comparison;

    public event Action? OnBlocked;
    public event Action<LoadingState, float>? OnProgress;

    public bool DidFinishLoading { get; private set; }
    public bool HasValidLocalData => loader.Load(out _);
    public TimeSpan? TimeElaspedSinceCloudSave => timeProvider.Now - cloud.LastUpload;

    public async void Load()
    {
        DidFinishLoading = false;
        OnProgress?.Invoke(LoadingState.StartComparing, .8f);
        await Compare();
        OnProgress?.Invoke(LoadingState.Done, 1);
        DidFinishLoading = true;
    }

    public async void StartUpdateFromFirebaseStorage(Action<bool>? onComplete)
    {
        var result = await Compare();
        if (result != CloudComparison.Blocked) onComplete?.Invoke(result == CloudComparison.Replaced);
    }

    public void CheckMultiDeviceChanges() => cloud.CheckMultiDeviceChanges();

    public void DeleteDataForNewGame()
    {
        saver.DeleteSaveAndBackup();
        cloud.SignOut();
        DeviceSettings.Store.DeleteAll();
        DeviceSettings.Store.SaveNow();
    }

    /// Whoever asks while one is under way gets its result. Without the cloud the save of this device counts.
    async Task<CloudComparison> Compare()
    {
        try
        {
            var result = await (comparison ??= cloud.UpdateLocalSave());
            if (result == CloudComparison.Blocked) OnBlocked?.Invoke();
            return result;
        }
        catch (Exception e)
        {
            VududuzLogger.LogReportedException(e, nameof(GameDataManager));
            return CloudComparison.Kept;
        }
        finally
        {
            comparison = null;
        }
    }
}
