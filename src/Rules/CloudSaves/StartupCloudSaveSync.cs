using Game.Analytics;
using Game.Cloud;
using Game.CloudSaves.Linking;
using Game.Notifications;
using Game.Saves;
using Infrastructure.Device;
using Infrastructure.Logging;
using Infrastructure.Versions;
using Infrastructure.Waiting;
using static Infrastructure.Diagnostics.CustomGameLogManager;
using MetaData = System.Collections.Generic.IReadOnlyDictionary<string, string>;

namespace Game.CloudSaves;

/// Called at the start, before the player is loaded. If the cloud save is newer than the local one, replaces the local one.
public sealed class StartupCloudSaveSync(
    IFirebaseStorageManager storage, IFirebaseStateProvider state, LastSyncedSaveStore lastSyncedSaveStore, IDataFileLoader loader, IDataFileSaver saver,
    IAnalyticsManager analytics, IFrameScheduler frameScheduler, IDeviceNotificationsHelper? reminders = null)
{
    const double SecondsForMetaData = 10;

    /// The result of comparing the saves at the start. Kept: the game continues with the local save. Replaced: it continues with the cloud save. Blocked: the
    /// cloud save is newer, but needs a newer version of the game.
    public enum Outcome { Kept, Replaced, Blocked }

    public async Task<Outcome> UpdateFromFirebaseStorage()
    {
        analytics.ReportCloudLoadBegin(state.State);
        AddToStartupLog("GameData-CompareRefreshMeta");
        var refresh = storage.RefreshSavedFileMetaData();
        AddToStartupLog("GameData-CompareWaitForStorage");
        await refresh.EndsWithin(frameScheduler, SecondsForMetaData);
        AddToStartupLog("GameData-CompareStorageDone");

        if (storage is not { Status: FileStatus.HasFile, onlineMetaData: { } metaData } || state.UserId is not { } me)
        {
            AddToStartupLog("Cloudsave3: No metadata found");
            return Respond("NotFound", Outcome.Kept);
        }

        AddToStartupLog("Cloudsave3: Found meta data");
        if (!loader.Load(out var local) && loader.DidDiskFail) return Respond("FoundOlderOrEqual", Outcome.Kept);      // the local save may be intact and newer
        var (equality, reason) = Compare(me, metaData, local);
        if (equality == MetadataEquality.Block) return Respond("Blocked", Outcome.Blocked);
        if (equality != MetadataEquality.Newer) return Respond("FoundOlderOrEqual", Outcome.Kept);

        Respond(metaData.IsForcedBySupport ? "FoundForcedFromSupport" : "FoundNewer", Outcome.Replaced);
        AddToStartupLog("GameData-CompareWaitForOnlineLoading");
        var outcome = await Download(me, metaData, local, reason);
        AddToStartupLog("GameData-CompareOnlineLoadingDone");
        return outcome;
    }

    (MetadataEquality Equality, string Reason) Compare(string me, MetaData metaData, PlayerSaveData? localSave)
    {
        var versionComparison = SaveSyncUtils.CompareVersion(localSave?.version ?? "", metaData.AppVersion, MetadataEquality.Newer);
        if (metaData.IsForcedBySupport) return (versionComparison, "Support scene forced load");
        if (localSave == null) return (versionComparison, metaData.Count > 0 ? "Local data invalid" : "No local data");

        var (local, remote) = (new ValuesDump(localSave), new ValuesDump(metaData));
        if (WasChosen(me, metaData, local, remote)) return (MetadataEquality.Older, "");
        var byValues = SaveSyncUtils.CompareSaveDatas(local, remote);
        return (lastSyncedSaveStore.ResolveWithSyncBase(me, byValues, local, remote, metaData.DeviceGuid, "Load"), "Cloud data is newer");
    }

    /// True if the player has already chosen the local save over this device's older save in the cloud. The cloud can still contain the older save if the
    /// chosen one wasn't uploaded yet, or if the server was restored from a backup.
    static bool WasChosen(string me, MetaData metaData, ValuesDump local, ValuesDump remote) =>
        metaData.DeviceGuid == PlayerPrefsHelper.DeviceGuid && local.savesCounter >= remote.savesCounter + CloudConflictViewModel.LeadOfAChoice
        && LastSyncedSaveStore.LoadCloudSyncBase(me) is { } known && known.deviceGuid == metaData.DeviceGuid && known.savesCounter >= remote.savesCounter;

    async Task<Outcome> Download(string me, MetaData metaData, PlayerSaveData? local, string reason)
    {
        var bytes = await storage.GetSaveDataFromCloud();
        if (bytes == null || !loader.LoadFromSerializedData(bytes, out var save)) return await KeepLocal(metaData, hasArrived: bytes != null);
        if (save.IsFromNewerVersion()) return Outcome.Blocked;
        // the player may have started a new game because of the damaged save
        if (local != null && !save.CanBePlayed()) return await KeepLocal(metaData, hasArrived: true);

        var remoteTime = save.playerData.lastSaveTime;
        if (metaData.IsForcedBySupport && !save.playerData.userIDsHistory.Contains(me)) save.playerData.userIDsHistory.Add(me);
        var isOfThisVersion = SaveSyncUtils.IsSaveVersionEqualTo(save, AppVersion.Exact);
        if (!saver.StartFrom(save, isOfThisVersion)) return Outcome.Kept;
        if (isOfThisVersion && local != null) SaveSyncUtils.CompareSaveDatas(new(local), new(save), analytics);

        reminders?.ClearNotifications();                          // the notifications belong to the replaced save
        analytics.ReportSaveFileReplaced(local?.playerData.lastSaveTime ?? -1, remoteTime, reason);
        LastSyncedSaveStore.RecordCloudSyncBase(me, metaData);
        DeviceSettings.Store.SaveNow();
        await ClearSupportMark(metaData);
        return Outcome.Replaced;
    }

    async Task<Outcome> KeepLocal(MetaData metaData, bool hasArrived)
    {
        VududuzLogger.LogError("Failed to load cloud data!");
        analytics.Report("FailedRestoringCloudData");
        if (hasArrived) await ClearSupportMark(metaData);         // otherwise the support's mark would request a restart at each start
        return Outcome.Kept;
    }

    Task ClearSupportMark(MetaData metaData) =>
        metaData.IsForcedBySupport ? storage.OverrideMetaData(new Dictionary<string, string> { [SaveSummary.ForcedBySupport] = "false" }) : Task.CompletedTask;

    Outcome Respond(string response, Outcome outcome)
    {
        analytics.ReportCloudLoadResponse(response, storage.Status, state.State);
        return outcome;
    }
}
