using Game.Analytics;
using Game.Saves;
using Infrastructure.Diagnostics;
using Infrastructure.Versions;

namespace Game.CloudSaves;

/// Determines which of two saves is more advanced, by their values alone. Times aren't compared, since clocks can be changed.
public static class SaveSyncUtils
{
    const int SavesOfAGrownGame = 50;

    static readonly (string Subject, Func<ValuesDump, long> Value)[] ranked =
    [
        ("Purchases", values => values.purchasesAmount), ("InAppPurchases", values => values.inappPurchaseAmount), ("PlayerXp", values => values.playerXp),
        ("Characters", values => values.charactersAmount), ("Summons", values => values.summonsTotal), ("Diamonds", values => values.diamondsTotal),
        ("FreePurchases", values => values.freePurchaseAmount),
    ];

    /// Compares two saves. The first value that differs decides. Gold is only compared if all others are equal. With analytics, reports if one save has
    /// replaced the other.
    public static MetadataEquality CompareSaveDatas(ValuesDump localData, ValuesDump newData, IAnalyticsManager? analytics = null)
    {
        var result = MetadataEquality.Equal;
        foreach (var (subject, value) in ranked)
            if (result == MetadataEquality.Equal) result = Compare(subject, value(localData), value(newData));
        if (result == MetadataEquality.Equal)
        {
            var byGold = Compare("Gold", localData.goldTotal, newData.goldTotal);
            result = Compare("SavesCounter", localData.savesCounter, newData.savesCounter) is var byCounter and not MetadataEquality.Equal ? byCounter : byGold;
        }
        result = CompareVersion(localData.version, newData.version, result);
        if (result != MetadataEquality.Equal) analytics?.ReportSaveDataComparison("Version", localData.version, newData.version, result);
        return result;

        MetadataEquality Compare(string subject, long local, long remote)
        {
            if (local == remote) return MetadataEquality.Equal;
            var order = remote > local ? MetadataEquality.Newer : MetadataEquality.Older;
            analytics?.ReportSaveDataComparison(subject, $"{local}", $"{remote}", order);
            return order;
        }
    }

    public static MetadataEquality CompareVersion(string localVersion, string? remoteVersion, MetadataEquality previousResult)
    {
        if (previousResult != MetadataEquality.Newer || !IsNewerThanApp(remoteVersion)) return previousResult;
        CustomGameLogManager.AddToStartupLog($"Cloudsave3: firebase data version {remoteVersion} is newer compared to local version {localVersion}");
        return MetadataEquality.Block;
    }

    /// Compares a cloud save with the local one. A cloud save that was uploaded by this device never counts as newer.
    public static MetadataEquality CompareMetaDataForDeviceChange(IReadOnlyDictionary<string, string> remoteMetaData, ValuesDump local)
    {
        if (!WasDeviceChanged(remoteMetaData)) return MetadataEquality.Older;
        BugsnagWrapper.Breadcrumb($"<DeviceMultiSync> Device switch detected: local: {Environment.MachineName} remote: {remoteMetaData.DeviceName}");
        return CompareSaveDatas(local, new(remoteMetaData)) is var result and not MetadataEquality.Equal ? result : MetadataEquality.Older;
    }

    public static bool WasDeviceChanged(IReadOnlyDictionary<string, string> metaData)
        => metaData.DeviceGuid != "" && metaData.DeviceGuid != PlayerPrefsHelper.DeviceGuid;

    /// True if a new game would overwrite an advanced save from the same device.
    public static bool IsRegressedSameDeviceSave(IReadOnlyDictionary<string, string> existingMetaData, IReadOnlyDictionary<string, string> newMetaData)
    {
        var (existing, fresh) = (new ValuesDump(existingMetaData), new ValuesDump(newMetaData));
        return newMetaData.Count > 0 && !WasDeviceChanged(existingMetaData)
            && existing.savesCounter >= SavesOfAGrownGame && existing.savesCounter > 2 * fresh.savesCounter
            && (fresh.playerXp < existing.playerXp || fresh.charactersAmount < existing.charactersAmount
                || fresh.inappPurchaseAmount < existing.inappPurchaseAmount || fresh.purchasesAmount < existing.purchasesAmount);
    }

    /// Compares the metadata of a cloud save with the save itself, and returns a description of each value that differs.
    public static List<string> VerifyMetaDataMatchesContent(IReadOnlyDictionary<string, string> metaData, PlayerSaveData saveData) =>
    [
        .. from expected in FirebaseStorageManager.GetMetaData(saveData)
           let given = metaData.GetValueOrDefault(expected.Key)
           where expected.Key is not (SaveSummary.Device or SaveSummary.DeviceGuid) && given != expected.Value
           select given == null
               ? $"{expected.Key}: missing from metadata, expected from content = {expected.Value}"
               : $"{expected.Key}: metadata = {given}, content = {expected.Value}",
    ];

    public static bool IsNewerThanApp(string? version) => Version.TryParse(version, out var other) && other > AppVersion.Exact;

    /// True if the save was made by exactly this version of the game. A save from an older version must keep its version number until it is migrated.
    public static bool IsSaveVersionEqualTo(PlayerSaveData save, Version appVersion)
        => Version.TryParse(save.version, out var version) && version == appVersion;
}
