/*
 * Settles at startup whether the game continues with the save of this device or of the cloud, and
 * deletes accounts. Load runs FinishLoading, which closes the uploader, waits for the backend,
 * compares the saves if it is ready, and opens the uploader again. DidFinishLoading reads that
 * same switch. StartUpdateFromFirebaseStorage uses the same Compare, so both paths can share the
 * task in the field comparison.
 */
using Game.Analytics;
using Game.Cloud;
using Game.CloudSaves;
using Game.CloudSaves.Linking;
using Infrastructure.Clocks;
using Infrastructure.Cloud;
using Infrastructure.Device;
using Infrastructure.Logging;
using Infrastructure.Waiting;
using static Game.CloudSaves.StartupCloudSaveSync;
using static Infrastructure.Diagnostics.CustomGameLogManager;

namespace Game.Saves;

public sealed partial class GameDataManager(
    IFirebaseManager backend, StartupCloudSaveSync startup, CloudUploader uploader, CloudConflictManager conflicts, Lazy<ICloudConnectionViewModel> connections,
    IDataFileLoader loader, IDataFileSaver saver, ISavedDataProvider savedData, SaveBlockReasonTracker blocks, IInternetConnectionManager connection,
    ITimeProvider timeProvider, IFrameScheduler frameScheduler, AnalyticsManager? analytics = null) : IGameDataManager
{
    /// <summary>
    /// The latest comparison, running or completed. Only a running one is shared; after it has
    /// completed, Compare starts another.
    /// </summary>
    Task<Outcome>? comparison;

    public event Action? OnBlocked;
    public event Action<LoadingState, float>? OnProgress;

    public bool DidFinishLoading => uploader.IsOpen;
    /// <summary>
    /// Each read calls loader.Load again and discards the save, so keep the result instead of
    /// polling this.
    /// </summary>
    public bool HasValidLocalData => loader.Load(out _);
    public TimeSpan? TimeElaspedSinceCloudSave => timeProvider.Now - CloudUploader.LastUpload;

    public void Load() => FinishLoading().Forget();

    /// <summary>
    /// onComplete gets true for Replaced and false for an outcome such as Kept. After Blocked it
    /// isn't called at all; OnBlocked is raised instead.
    /// </summary>
    public async void StartUpdateFromFirebaseStorage(Action<bool>? onComplete)
    {
        var outcome = await Compare();
        if (outcome != Outcome.Blocked) onComplete?.Invoke(outcome == Outcome.Replaced);
    }

    public void CheckMultiDeviceChanges() => uploader.CheckMultiDeviceChanges();

    public async Task<bool> DeleteAccount()
    {
        if (await connections.Value.ReopenPostponedConflict()) return false;
        if (backend.IsAuthenticated)
        {
            // Uploads a last backup, so that the support can restore the account. If that fails, nothing is deleted.
            if (await saver.GetUploadSnapshot(frameScheduler) is { } last && !await backend.StorageManager.UploadBackupSaveFile(last.bytes, last.metaData))
                return false;
            blocks.Add(SaveBlockReason.Deleting);                     // otherwise an upload could restore the deleted save
            ISaveOwners.NoteDeletion(backend.UserId ?? "");
            var isGone = await backend.DeleteAccount();
            // Lifted before the result is checked, so that the player can go on saving when the
            // deletion was refused.
            blocks.Lift(SaveBlockReason.Deleting);
            if (!isGone) return false;
        }
        else if (!connection.IsConnectedToInternet) return false;      // the player may have an account whose save can't be reached now

        DeleteDataForNewGame();
        return true;
    }

    /// <summary>
    /// Signs out of the account but doesn't delete it. DeleteAccount therefore calls this last,
    /// when the cloud part has succeeded.
    /// </summary>
    public void DeleteDataForNewGame()
    {
        analytics?.Delete();
        saver.DeleteSaveAndBackup();
        backend.SignOutOfFirebase();
        DeviceSettings.Store.DeleteForGood();
    }

    async Task FinishLoading()
    {
        uploader.IsOpen = false;
        AddToStartupLog("GameData-WaitFirebase");
        // There is no time limit. Ready alone doesn't end the wait: the uploader must also be
        // enabled or a conflict postponed. A delayed check or an error ends it at once.
        await frameScheduler.TryWaitUntil(
            () => backend.WasCheckDelayed || backend.Status == FirebaseStates.Error
                || (backend.Status == FirebaseStates.Ready && (uploader.IsEnabled || conflicts.IsConflictPostponed)),
            double.PositiveInfinity);
        AddToStartupLog("GameData-Compare1");
        // Checked again because the wait also ends without a connection. The comparison is then
        // skipped.
        if (backend.Status == FirebaseStates.Ready)
        {
            AddToStartupLog("GameData-Compare2");
            OnProgress?.Invoke(LoadingState.StartComparing, .8f);
            await Compare();
        }
        if (backend.StorageManager.Status == FileStatus.Unknown) connections.Value.PostponeStartupConflict();
        OnProgress?.Invoke(LoadingState.Done, 1);
        if (backend.Status == FirebaseStates.Error)
        {
            VududuzLogger.LogError("finishLoadingWithFirebaseError");
            AddToStartupLog("GameData-finishLoadingWithFirebaseError");
        }
        // Also reached after a backend error or a failed comparison, since CompareOnce turns
        // exceptions into Kept. DidFinishLoading thus doesn't prove that the cloud was reached.
        uploader.IsOpen = true;
    }

    /// Compares the device's save with the one in the cloud. Simultaneous calls share one comparison. While the game is running, the uploader detects
    /// conflicts instead.
    Task<Outcome> Compare() => savedData.SavedData != null
        ? Task.FromResult(Outcome.Kept) : comparison is { IsCompleted: false } ? comparison : comparison = CompareOnce();

    /// Compares the device's save with the one in the cloud. If the cloud can't be reached, the save on this device is used.
    async Task<Outcome> CompareOnce()
    {
        try
        {
            // A resolution that was begun earlier is completed before the saves are compared
            // again. If the startup conflict isn't resolved after that, the method ends before the
            // update from the cloud.
            await conflicts.ProcessUnfinishedConflictResolution();
            if (!await connections.Value.ResolveStartupConflict()) return Outcome.Kept;
            var outcome = await startup.UpdateFromFirebaseStorage();
            if (outcome != Outcome.Blocked) return outcome;
        }
        catch (Exception e)
        {
            VududuzLogger.LogReportedException(e, nameof(GameDataManager));
            return Outcome.Kept;
        }
        // Unlike Deleting, this reason isn't lifted here. It is added before the event, so that
        // saving is already blocked when the handlers run.
        blocks.Add(SaveBlockReason.WrittenByNewerVersion);
        OnBlocked?.Invoke();
        return Outcome.Blocked;
    }
}
