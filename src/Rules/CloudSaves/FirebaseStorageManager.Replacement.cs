/*
 * Swaps the save on this device for the one in the cloud, or stops the session when the cloud save
 * can't be used here. The upload path calls TakeOver when it finds a newer cloud save. TakeOver
 * downloads the bytes, Replace checks them in several steps and writes them, and a null result
 * leads to a restart signal. Any other result is a reason text that goes to the cooldown, so that
 * the upload is tried again later. The dialogs are shown by whoever listens to the signals fired
 * here.
 */
using Game.Analytics;
using Game.Saves;
using Infrastructure.Device;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;
using Infrastructure.Versions;
using MetaData = System.Collections.Generic.IReadOnlyDictionary<string, string>;

namespace Game.CloudSaves;

/// The part that replaces the local save with the cloud save, and handles cases in which the game can't continue.
public sealed partial class FirebaseStorageManager
{
    /// <summary>
    /// While the first flag is set, UploadSaveFile and IsUploadPaused hold back regular uploads;
    /// UploadCopy doesn't test it. It is cleared when TakeOver's replacement is refused, and stays
    /// set after a success or a support save, since the game must then restart.
    /// </summary>
    bool isSyncingFromAnotherDevice, didBlockSessionForNewerCloudVersion;

    public void ShowCloudSaveRecoveryRestartDialog() => signals.TryFire(new CloudSaveDownloadFailedSignal());

    public void BlockSessionForNewerCloudVersion(string source, string? cloudVersion)
    {
        // Each later check may find the same newer cloud save again, so the flag limits the block,
        // the report and the signal to the first call.
        if (didBlockSessionForNewerCloudVersion) return;
        didBlockSessionForNewerCloudVersion = true;
        blocks.Add(SaveBlockReason.WrittenByNewerVersion);
        var ownVersion = $"{AppVersion.Exact}";
        BugsnagWrapper.Breadcrumb(
            $"Cloudsave: cloud save is from newer app version {cloudVersion} (app {ownVersion}), source={source} - saving stopped, showing update dialog");
        analytics.Report("InSessionNewerCloudVersionBlock", ("source", source), ("cloudVersion", cloudVersion ?? ""), ("appVersion", ownVersion));
        signals.TryFire(new CloudSaveTooNewSignal());
    }

    void ShowSupportForcedRestartDialog()
    {
        BugsnagWrapper.Breadcrumb("Cloudsave: Support forced save detected during upload - quitting");
        // Keeps this device from uploading over the support save before the restart.
        isSyncingFromAnotherDevice = true;
        signals.TryFire(new CloudRestartRequiredSignal("General.SupportSaveDetected"));
    }

    async Task TakeOver(string me, MetaData theirs, MetaData ours)
    {
        // Set before the download is awaited, so that an upload started in the meantime can't
        // overwrite the cloud save that is being fetched.
        isSyncingFromAnotherDevice = true;
        CurrentSaveUploadStage = SaveUploadStage.CloudDownload;
        if (Replace(me, await GetSaveDataFromCloud(me), theirs, ours) is { } refusal)
        {
            isSyncingFromAnotherDevice = false;
            cooldown.Schedule(refusal);
            return;
        }

        reminders?.ClearNotifications();
        // Recorded after the replacement has succeeded. Recorded earlier, a refused download would
        // look like a save this device already has.
        LastSyncedSaveStore.RecordCloudSyncBase(me, theirs);
        DeviceSettings.Store.SaveNow();
        analytics.Report("MultiDeviceSaveDataReplaced",
            ("newDeviceName", theirs.DeviceName), ("oldDeviceName", ours.DeviceName), ("newDeviceGuid", theirs.DeviceGuid), ("oldDeviceGuid", ours.DeviceGuid),
            ("newerSaveDeviceName", theirs.DeviceName), ("olderSaveDeviceName", ours.DeviceName));
        CurrentSaveUploadStage = SaveUploadStage.ReplacedFromCloud;
        signals.TryFire(new CloudRestartRequiredSignal("Cloud.RestartNewerSave", theirs.DeviceName));
    }

    /// Replaces the local save with the cloud save. Returns null on success, otherwise the reason for the failure. `me` is the user's id, `theirs` and `ours`
    /// are the metadata of the cloud save and of the local one.
    string? Replace(string me, byte[]? bytes, MetaData theirs, MetaData ours)
    {
        // The player may have signed out or changed accounts during the download, and the bytes
        // would then belong to someone else.
        if (bytes == null || state.UserId != me) return "download_failed";
        if (!loader.LoadFromSerializedData(bytes, out var save))
        {
            VududuzLogger.LogReportedError("Cross-device sync: Cloud save is corrupt, could not load save data.");
            return "cloud_save_corrupt";
        }
        if (SaveSyncUtils.VerifyMetaDataMatchesContent(theirs, save) is [_, ..] mismatches) return ReportMismatch(string.Join("; ", mismatches), theirs, ours);
        if (!save.CanBePlayed()) return "cloud_save_not_playable";

        // The game went on during the download, so the choice is made again with the data in
        // memory. With a sync base of 10 and a cloud counter of 15, a local counter of 10 gives
        // CloudAhead. If it has reached 16 by now, the state is Diverged and, with equal purchases
        // and no version block, the result is Older, which keeps the local save.
        if (players.LocalPlayer?.savedData is { } currentSave)
        {
            var (local, remote) = (new ValuesDump(currentSave), new ValuesDump(save));
            if (lastSyncedSaveStore.ResolveWithSyncBase(me, SaveSyncUtils.CompareSaveDatas(local, remote),
                local, remote, theirs.DeviceGuid, "InMemoryRecheck") != MetadataEquality.Newer)
            {
                BugsnagWrapper.Breadcrumb("MultiDevice: ignoring remote save as in-memory data is newer");
                return "in_memory_save_newer_than_cloud";
            }
            saver.Save(currentSave);                                   // so that the backup includes everything that was played on this device
        }
        var isOfThisVersion = SaveSyncUtils.IsSaveVersionEqualTo(save, AppVersion.Exact);
        if (!saver.ReplaceBy(save, isOfThisVersion)) return "local_write_failed";
        // Passes analytics to a comparison of what was written with what was downloaded. The
        // result isn't used, so a difference doesn't turn the success into a failure.
        if (isOfThisVersion && players.LocalPlayer?.savedData is { } replaced) SaveSyncUtils.CompareSaveDatas(new(replaced), new(save), analytics);
        return null;
    }

    /// <summary>
    /// Returns the reason, so that Replace can hand it on to the cooldown.
    /// </summary>
    string ReportMismatch(string mismatches, MetaData theirs, MetaData ours)
    {
        const string Reason = "metadata_content_mismatch";
        VududuzLogger.LogWarning(
            $"MultiDevice: aborting save replace — cloud metadata does not match cloud content. Mismatches: {mismatches}",
            "FirebaseStorageManager.MetadataContentMismatch");
        analytics.Report("MultiDeviceSaveDataReplaceAborted",
            ("reason", Reason), ("mismatches", mismatches), ("newerSaveDeviceName", theirs.DeviceName), ("olderSaveDeviceName", ours.DeviceName),
            ("newerSaveDeviceGuid", theirs.DeviceGuid), ("olderSaveDeviceGuid", ours.DeviceGuid));
        return Reason;
    }
}
