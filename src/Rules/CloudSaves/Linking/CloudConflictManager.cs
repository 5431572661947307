using System.Globalization;
using Game.Cloud;
using Game.Saves;
using Infrastructure.Device;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;

namespace Game.CloudSaves.Linking;

/// After a change of accounts two saves compete: this device's, and the one in that account's cloud.
public sealed class CloudConflictManager(IFirebaseStorageManager storage, IFirebaseStateProvider state, IDataFileLoader loader)
{
    /// The setting with the user and the generation of a cloud save that the player has given up. It stays until that save is deleted.
    const string CONFLICT_MANAGER_DELETE_DATA_REQUIRED = "ConflictManager.DeleteData.Required";

    /// True until the player has chosen one of the saves.
    public bool IsConflictOpen { get; set; }

    /// True while this device's kingdom, begun when the account could not be reached, waits for the question which one stays.
    /// Until a start has an answer, neither the account nor the save hears of the other.
    public bool IsConflictPostponed { get; set; }

    /// True if the last download has brought no playable save, though the account has one or may have one. Another device may still have it.
    public bool IsCloudSaveUnavailable { get; private set; }

    /// True if it has brought one from which nobody can go on.
    public bool IsCloudSaveDamaged { get; private set; }

    public PlayerSaveData? GetLocalSaveData() => loader.Load(out var save) ? save : null;

    /// Null if there is no playable save. One of a newer version of the game is returned as it is.
    public async Task<PlayerSaveData?> DownloadCloudSaveData()
    {
        await storage.RefreshSavedFileMetaData();
        var bytes = await storage.GetSaveDataFromCloud();
        var found = bytes is { Length: > 0 } && loader.LoadFromSerializedData(bytes, out var save) ? MakeReady(save) : null;
        IsCloudSaveUnavailable = found == null && storage.Status != FileStatus.NoFile;
        IsCloudSaveDamaged = found == null && bytes is { Length: > 0 };
        return found;
    }

    /// Notes that the player has decided about the shown cloud save, so that later comparisons don't take it for a new one.
    public void NoteCloudSaveAsSeen()
    {
        if (state.UserId is { } me && storage.onlineMetaData is { } shown) CloudSyncBaseStore.RecordCloudSyncBase(me, shown);
        DeviceSettings.Store.SaveNow();
    }

    /// Deletes the cloud save that was shown, but none that has come since. If this is interrupted or fails, the next start finishes it.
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
