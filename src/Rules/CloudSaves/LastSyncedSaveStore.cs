/*
 * Remembers, for each user on this device, the device guid and save counter of the cloud save last
 * uploaded or taken over, and uses them to judge a comparison of two saves. ResolveWithSyncBase
 * loads this entry, ClassifyAgainstSyncBase derives from it who has saved since, and ApplySyncBase
 * keeps or overrides the result that the caller got by comparing values. RecordCloudSyncBase must
 * run after each successful transfer, or later comparisons start from an outdated entry.
 */
using System.Globalization;
using Game.Analytics;
using Game.Saves;
using Infrastructure.Device;
using Infrastructure.Diagnostics;

namespace Game.CloudSaves;

/// Stores which cloud save this device last uploaded or downloaded. Comparing it with the current saves shows which devices have been used since.
public sealed class LastSyncedSaveStore(IAnalyticsManager analytics)
{
    const string CLOUD_SYNC_BASE_KEY_PREFIX = "CloudSyncBase.";

    (string, long)? lastReportedDivergence;

    public static CloudSyncBase? LoadCloudSyncBase(string userId)
    {
        var entry = DeviceSettings.Store.GetString(CLOUD_SYNC_BASE_KEY_PREFIX + userId);
        // Splits at the last bar, so a guid may contain bars itself. "abc|42" gives ("abc", 42),
        // while a missing bar, an empty guid or an unreadable number gives null, which leads to
        // the Unknown state.
        var bar = entry.LastIndexOf('|');
        return bar > 0 && long.TryParse(entry[(bar + 1)..], CultureInfo.InvariantCulture, out var counter) ? new(entry[..bar], counter) : null;
    }

    public static void RecordCloudSyncBase(string userId, IReadOnlyDictionary<string, string> metaData)
    {
        var counter = SaveSummary.Of(metaData).savesCounter;
        // Without a guid or a positive counter the entry would be of no use for comparing, so the
        // earlier one is kept.
        if (metaData.DeviceGuid == "" || counter < 1) return;
        DeviceSettings.Store.SetString(CLOUD_SYNC_BASE_KEY_PREFIX + userId, string.Create(CultureInfo.InvariantCulture, $"{metaData.DeviceGuid}|{counter}"));
        DeviceSettings.Store.Save();
    }

    public static CloudSyncState ClassifyAgainstSyncBase(CloudSyncBase? syncBase,
        string localDeviceGuid, string remoteDeviceGuid, long localCounter, long remoteCounter)
    {
        // The entry says nothing new about a cloud save from this same device, so the comparison
        // by values stands.
        if (syncBase is not { } known || remoteDeviceGuid == "" || remoteDeviceGuid == localDeviceGuid || localCounter < 1 || remoteCounter < 1)
            return CloudSyncState.Unknown;
        // The cloud still holds the known save. With base and cloud at 10 and local at 12, only
        // this device has moved on; with local at 8, it has fallen behind the base, and nothing is
        // concluded.
        if (known == new CloudSyncBase(remoteDeviceGuid, remoteCounter))
            return remoteCounter <= localCounter ? CloudSyncState.CloudUnchanged : CloudSyncState.Unknown;
        // With base 10, cloud 15 and local 10, only the other device has saved since: CloudAhead.
        // With local 12, both have, which the next line calls Diverged.
        if (known.savesCounter < remoteCounter && known.savesCounter >= localCounter) return CloudSyncState.CloudAhead;
        return known.savesCounter > localCounter ? CloudSyncState.Unknown : CloudSyncState.Diverged;
    }

    /// Decides which save to keep. If both devices have been used since the last upload and neither save has more purchases, it is the one that was saved
    /// more often.
    public static MetadataEquality ApplySyncBase(MetadataEquality legacyResult, ValuesDump local, ValuesDump remote, CloudSyncState state)
    {
        var isEven = local.purchasesAmount == remote.purchasesAmount && local.inappPurchaseAmount == remote.inappPurchaseAmount;
        // The order matters: Block comes first, so that no sync state can override it. Diverged
        // saves with different purchases or equal counters fall through to the comparison by
        // values.
        return state switch
        {
            _ when legacyResult == MetadataEquality.Block => legacyResult,
            CloudSyncState.CloudUnchanged => MetadataEquality.Older,
            CloudSyncState.CloudAhead => ChooseRemote(),
            CloudSyncState.Diverged when isEven && remote.savesCounter < local.savesCounter => MetadataEquality.Older,
            CloudSyncState.Diverged when isEven && remote.savesCounter > local.savesCounter => ChooseRemote(),
            _ => legacyResult,
        };

        // Choosing the cloud save still depends on comparing app versions, and without a remote
        // version the earlier result stands.
        MetadataEquality ChooseRemote()
            => remote.version == "" ? legacyResult : SaveSyncUtils.CompareVersion(local.version, remote.version, MetadataEquality.Newer);
    }

    public MetadataEquality ResolveWithSyncBase(string userId, MetadataEquality legacyResult,
        ValuesDump local, ValuesDump remote, string remoteDeviceGuid, string source)
    {
        var known = LoadCloudSyncBase(userId);
        var state = ClassifyAgainstSyncBase(known, PlayerPrefsHelper.DeviceGuid, remoteDeviceGuid, local.savesCounter, remote.savesCounter);
        var result = ApplySyncBase(legacyResult, local, remote, state);
        if (state == CloudSyncState.Unknown) return result;

        BugsnagWrapper.Breadcrumb(
            $"Cloudsave: sync base {state} source={source} base={known?.savesCounter} local={local.savesCounter} "
            + $"remote={remote.savesCounter} legacy={legacyResult} result={result}");
        // The same divergence is found again at each check, so it is reported once until the cloud
        // save's guid or counter changes.
        if (state == CloudSyncState.Diverged && lastReportedDivergence != (remoteDeviceGuid, remote.savesCounter))
        {
            lastReportedDivergence = (remoteDeviceGuid, remote.savesCounter);
            analytics.Report("SaveBranchesDiverged",
                ("Source", source), ("BaseSavesCounter?", known?.savesCounter),
                ("LocalSavesCounter", local.savesCounter), ("RemoteSavesCounter", remote.savesCounter),
                ("LocalPurchases", local.purchasesAmount), ("RemotePurchases", remote.purchasesAmount),
                ("LocalInAppPurchases", local.inappPurchaseAmount), ("RemoteInAppPurchases", remote.inappPurchaseAmount),
                ("LocalPlayerXp", local.playerXp), ("RemotePlayerXp", remote.playerXp), ("LegacyResult", $"{legacyResult}"), ("Result", $"{result}"));
        }
        return result;
    }
}

public readonly record struct CloudSyncBase(string deviceGuid, long savesCounter);

public enum CloudSyncState { Unknown, CloudUnchanged, CloudAhead, Diverged }
