using System.Globalization;
using Game.Cloud;
using Game.Saves;
using Infrastructure.Device;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;

namespace Game.CloudSaves.Linking;

/// Loads the two saves between which the player must choose after a change of accounts: the one on this device, and the one in the account's cloud. Can also
/// delete the cloud save if he discards it.
public sealed class CloudConflictManager(IFirebaseStorageManager storage, IFirebaseStateProvider state, IDataFileLoader loader)
{
    /// The device setting that remembers a cloud save that the player has discarded, until it is deleted. Contains the user's id and the number of the save's
    /// version in the cloud.
    const string CONFLICT_MANAGER_DELETE_DATA_REQUIRED = "ConflictManager.DeleteData.Required";

    /// True until the player has chosen between the local save and the cloud save.
    public bool IsConflictOpen { get; set; }

    /// True if the game was started without access to the account, and the player must still choose between the local save and the cloud save. Until then,
    /// neither replaces the other.
    public bool IsConflictPostponed { get; set; }

    /// True if the last download brought no usable save, although the account has or may have one. Another device may still have it.
    public bool IsCloudSaveUnavailable { get; private set; }

    /// True if the downloaded cloud save is damaged.
    public bool IsCloudSaveDamaged { get; private set; }

    public PlayerSaveData? GetLocalSaveData() => loader.Load(out var save) ? save : null;

    /// Downloads the cloud save. Null if there is no usable one. A save of a newer game version is returned unchanged.
    public async Task<PlayerSaveData?> DownloadCloudSaveData()
    {
        await storage.RefreshSavedFileMetaData();
        var bytes = await storage.GetSaveDataFromCloud();
        var found = bytes is { Length: > 0 } && loader.LoadFromSerializedData(bytes, out var save) ? MakeReady(save) : null;
        IsCloudSaveUnavailable = found == null && storage.Status != FileStatus.NoFile;
        IsCloudSaveDamaged = found == null && bytes is { Length: > 0 };
        return found;
    }

    /// Remembers that the player has decided about the cloud save that was shown, so that later comparisons don't treat it as a new one.
    public void NoteCloudSaveAsSeen()
    {
        if (state.UserId is { } me && storage.onlineMetaData is { } shown) LastSyncedSaveStore.RecordCloudSyncBase(me, shown);
        DeviceSettings.Store.SaveNow();
    }

    /// Deletes the save in the cloud after the player has chosen to continue with the one on this device. A newer save that another device has uploaded
    /// meanwhile is kept. If this is interrupted or fails, it is repeated at the next start.
    public Task DiscardCloudData()
    {
        if (storage.Generation is not { } generation) return Task.CompletedTask;
        DeviceSettings.Store.SetString(CONFLICT_MANAGER_DELETE_DATA_REQUIRED, string.Create(CultureInfo.InvariantCulture, $"{state.UserId}|{generation}"));
        DeviceSettings.Store.SaveNow();
        return Delete(generation);
    }

    public Task ProcessUnfinishedConflictResolution()
    {
        if (DeviceSettings.Store.GetString(CONFLICT_MANAGER_DELETE_DATA_REQUIRED).Split('|') is not [var user, var number] || user != state.UserId
            || !long.TryParse(number, CultureInfo.InvariantCulture, out var generation)) return Task.CompletedTask;
        BugsnagWrapper.Breadcrumb("Unfinished conflict resolution detected, discarding cloud data.");
        return Delete(generation);
    }

    static PlayerSaveData? MakeReady(PlayerSaveData save)
    {
        if (save.IsFromNewerVersion()) return save;
        if (save.PerformDataMigrationsIfNeeded())
            return PlayerSaveData.IsSavedDataVersionValid(save, "CloudConflictChecker") && PlayerSaveData.ValidateSavedDataForState(save) ? save : null;
        VududuzLogger.LogReportedError("Error while performing migration to cloud data, see breadcrumbs.");
        return null;
    }

    async Task Delete(long generation)
    {
        if (!await storage.DeletePlayerData(generation)) return;
        DeviceSettings.Store.Delete(CONFLICT_MANAGER_DELETE_DATA_REQUIRED);
        DeviceSettings.Store.Save();
    }
}
