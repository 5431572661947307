/*
 * Sends the local save to the cloud without losing progress from another device. UploadSaveFile
 * reads the cloud metadata, MayOverwrite decides from them whether this device may write, and
 * Overwrite reads them again just before writing, because the cloud can change between the awaits.
 * A false result means that nothing was uploaded, and CurrentSaveUploadStage shows how far the
 * attempt got. Failures that would repeat at once also schedule the cooldown, which makes
 * IsUploadPaused hold back the next attempts. A successful write updates the known cloud state and
 * the sync base used by later comparisons.
 */
using Game.Analytics;
using Game.Cloud;
using Game.Saves;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;
using static Game.CloudSaves.CloudSaveUploadGuard;
using MetaData = System.Collections.Generic.IReadOnlyDictionary<string, string>;

namespace Game.CloudSaves;

/// The part that uploads a save: it fetches metadata, compares, backs up another device's save, checks again, writes, and remembers what was uploaded.
public sealed partial class FirebaseStorageManager
{
    /// <summary>
    /// Limits the analytics event to one for a run of failed reads; MayOverwrite resets it as soon
    /// as a read succeeds.
    /// </summary>
    bool didReportMetaDataFetchSkip;

    public SaveUploadStage CurrentSaveUploadStage { get; private set; }

    /// <summary>
    /// A forced upload skips MayOverwrite and with it the support, version and regression checks,
    /// but Overwrite still passes through Decide. With shouldOnlyCheckMultiDevice, the method ends
    /// after MayOverwrite, which may itself replace the local save.
    /// </summary>
    public async Task<bool> UploadSaveFile(byte[]? bytes, MetaData newMetaData, bool shouldOnlyCheckMultiDevice, bool forceUpload)
    {
        CurrentSaveUploadStage = SaveUploadStage.Starting;
        if (bytes == null && !shouldOnlyCheckMultiDevice)
        {
            VududuzLogger.LogWarning("Cloudsave: Tried to upload save data but stream was null.");
            return false;
        }
        // IsUploadPaused covers this flag too, but testing it first lets the stage name the cause.
        if (isSyncingFromAnotherDevice) return Stop(SaveUploadStage.SkippedSyncingFromOtherDevice);
        if (UserFor("uploading") is not { } me || IsUploadPaused()) return false;

        CurrentSaveUploadStage = SaveUploadStage.MetadataFetch;
        var compared = await FetchMetaData(me);
        if (!forceUpload && !await MayOverwrite(me, compared, newMetaData, shouldOnlyCheckMultiDevice)) return false;
        // Identity is null if the cloud save couldn't be read. Only a forced upload gets here in
        // that case, since MayOverwrite refuses an Unknown status. The bytes can't be null here,
        // because the first check lets null through for a mere check alone.
        if (!shouldOnlyCheckMultiDevice && !await Overwrite(me, compared.Identity ?? CloudSaveIdentity.NoCloudSave, bytes!, newMetaData, forceUpload))
            return false;
        CurrentSaveUploadStage = SaveUploadStage.Finished;
        return true;
    }

    async Task<bool> MayOverwrite(string me, CloudFile file, MetaData newMetaData, bool isCheckOnly)
    {
        // Unknown is not the same as NoFile: an unread cloud save may hold more progress, so
        // nothing may be written over it.
        if (file.Status == FileStatus.Unknown) return SkipUnread(isCheckOnly);
        didReportMetaDataFetchSkip = false;
        if (file.MetaData.IsForcedBySupport)
        {
            ShowSupportForcedRestartDialog();
            return false;
        }

        var (local, source) = (new ValuesDump(newMetaData), isCheckOnly ? "MultiDeviceCheck" : "Upload");
        var byValues = SaveSyncUtils.CompareMetaDataForDeviceChange(file.MetaData, local);
        // The result describes the cloud save: Newer means that it is ahead of the local one and
        // replaces it, while Block stops the session.
        switch (lastSyncedSaveStore.ResolveWithSyncBase(me, byValues, local, new(file.MetaData), file.MetaData.DeviceGuid, source))
        {
            case MetadataEquality.Newer:
                await TakeOver(me, file.MetaData, newMetaData);
                return false;
            case MetadataEquality.Block:
                BlockSessionForNewerCloudVersion(source, file.MetaData.AppVersion);
                return Stop(SaveUploadStage.BlockedNewerCloudVersion);
            default:
                // A mere check writes nothing, so it skips the regression test along with its
                // report and cooldown.
                return isCheckOnly || !IsRefusedAsRegressed(file.MetaData, newMetaData);
        }
    }

    async Task<bool> Overwrite(string me, CloudSaveIdentity compared, byte[] bytes, MetaData newMetaData, bool forceUpload)
    {
        CurrentSaveUploadStage = SaveUploadStage.DifferentDeviceBackup;
        var current = await FindFile(PathOf(me));
        if (SaveSyncUtils.WasDeviceChanged(current.MetaData))
        {
            await KeepCopyOfOtherDevice(me, current.MetaData);
            current = await FindFile(PathOf(me));                     // another device may have uploaded a save during the copy
        }
        // Decide gets the identity seen at the comparison and the one just read, so that it can
        // notice a save that arrived in between. A null current identity means that the second
        // read failed.
        if (Decide(compared, current.Identity, PlayerPrefsHelper.DeviceGuid, forceUpload) is var decision and not Decision.Upload)
            return Abort(decision, compared, current.Identity, newMetaData);

        CurrentSaveUploadStage = SaveUploadStage.PutStream;
        // Put has already logged the failure and scheduled the cooldown.
        if (await Put(PathOf(me), bytes, newMetaData) is not { } written) return false;
        (Status, onlineMetaData, Generation) = (FileStatus.HasFile, newMetaData, written.Generation);
        // From now on the cloud save counts as known to this device. If another device then
        // uploads, its different guid or counter no longer matches this entry.
        LastSyncedSaveStore.RecordCloudSyncBase(me, newMetaData);
        return true;
    }

    /// Copies another device's save before it is overwritten. If that fails, the upload continues, since the storage keeps old versions anyway.
    async Task KeepCopyOfOtherDevice(string me, MetaData otherMetaData)
    {
        // Falls back to the device's guid if the name is missing or empty. The name becomes part
        // of a path, so characters such as slashes are replaced: "My Phone (2)" turns into
        // "My_Phone__2_", is trimmed to "My_Phone__2" and gives "My_Phone__2_data.sdm". A name
        // made of symbols alone becomes "_".
        var device = otherMetaData.GetValueOrDefault(SaveSummary.Device) is { Length: > 0 } name ? Sanitized(name) : Sanitized(otherMetaData.DeviceGuid);
        try
        {
            await cloud.Storage.Put(PathOf(me, $"{device}_{FILE_NAME_REGULAR}"), await cloud.Storage.GetBytes(PathOf(me)).Within(frameScheduler), otherMetaData)
            .Within(frameScheduler);
        }
        catch (Exception e)
        {
            // A missing file leaves nothing to copy, so it isn't logged as an error.
            if (!IsNotFound(e)) VududuzLogger.LogError($"Cloudsave: Backup failed path={PathOf(me)} exception={e.Message}");
        }

        static string Sanitized(string name) =>
            string.Concat(name.Select(character => char.IsLetterOrDigit(character) || character == '-' ? character : '_')).Trim('_') is { Length: > 0 } clean
                ? clean : "_";
    }

    bool SkipUnread(bool isCheckOnly)
    {
        VududuzLogger.LogWarning($"Cloudsave: skipped {(isCheckOnly ? "multi-device check" : "upload")} - could not read the cloud save's metadata.");
        if (!didReportMetaDataFetchSkip) analytics.Report("CloudSaveUploadSkippedMetadataUnavailable", ("multiDeviceCheckOnly", isCheckOnly));
        didReportMetaDataFetchSkip = true;
        cooldown.Schedule("metadata_fetch_failed");
        return false;
    }

    /// <summary>
    /// True means refused, so the caller negates it. The cloud save stays as it is.
    /// </summary>
    bool IsRefusedAsRegressed(MetaData existingMetaData, MetaData newMetaData)
    {
        if (!SaveSyncUtils.IsRegressedSameDeviceSave(existingMetaData, newMetaData)) return false;
        VududuzLogger.LogReportedErrorOnce(
            "Cloudsave: blocked a regressed same-device save from overwriting a larger "
                + "cloud latest; keeping the cloud save so it can be restored on the next load.",
            "FirebaseStorageManager.RegressedUploadBlocked");
        var (existing, fresh) = (new ValuesDump(existingMetaData), new ValuesDump(newMetaData));
        analytics.Report("RegressedSaveUploadBlocked",
            ("existingSavesCounter", existing.savesCounter), ("newSavesCounter", fresh.savesCounter),
            ("existingPlayerXp", existing.playerXp), ("newPlayerXp", fresh.playerXp),
            ("deviceGuid", newMetaData.DeviceGuid), ("existingDeviceGuid", existingMetaData.DeviceGuid));
        cooldown.Schedule("regressed_save");                      // otherwise the upload would be tried and reported again in each frame
        return true;
    }

    bool Abort(Decision decision, CloudSaveIdentity compared, CloudSaveIdentity? current, MetaData newMetaData)
    {
        var localCounter = newMetaData.GetValueOrDefault(SaveSummary.SavesCounter, "");
        var facts = $"compared=[{compared}] current=[{current?.ToString() ?? "read failed"}]";
        BugsnagWrapper.Breadcrumb($"Cloudsave: upload aborted ({decision}), cloud changed since the comparison. local={localCounter} {facts}");
        VududuzLogger.LogWarning($"Cloudsave: aborted upload, {decision}. local savesCounter={localCounter} {facts}");
        analytics.Report("SaveUploadAbortedCloudChanged",
            ("reason", $"{decision}"), ("localSavesCounter", localCounter),
            ("remoteSavesCounter", current?.savesCounter ?? ""), ("remoteDeviceGuid", current?.deviceGuid ?? ""),
            ("comparedSavesCounter", compared.savesCounter), ("comparedDeviceGuid", compared.deviceGuid),
            ("localDeviceGuid", PlayerPrefsHelper.DeviceGuid), ("comparedHadCloudSave", compared.exists));
        // The other decisions need no pause, as the next attempt compares with the cloud's new
        // state. An unreadable cloud would probably fail again at once.
        if (decision == Decision.AbortCloudUnreadable) cooldown.Schedule("backup_metadata_fetch_failed");
        return Stop(SaveUploadStage.AbortedCloudChanged);
    }

    /// <summary>
    /// Returns false so that callers can set the stage and give up in one statement.
    /// </summary>
    bool Stop(SaveUploadStage stage)
    {
        CurrentSaveUploadStage = stage;
        return false;
    }
}
