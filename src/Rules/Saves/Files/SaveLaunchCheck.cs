using Game.Analytics;

namespace Game.Saves.Files;

/// Looks at the first save of a run for signs that the machine has forgotten a later one.
public static class SaveLaunchCheck
{
    const long RECENT_WRITE_BEFORE_BOOT_MS = 300_000;

    [Flags]
    public enum Finding { None = 0, LoadedOlderThanLastWrite = 1, DeviceBootedSoonAfterLastWrite = 2 }

    public static Finding Evaluate(SaveWriteMarker? lastWrite, long loadedSavesCounter, long now, long uptime)
    {
        if (lastWrite is not { } marker) return Finding.None;
        var finding = marker.SavesCounter > loadedSavesCounter ? Finding.LoadedOlderThanLastWrite : Finding.None;
        return now - uptime - marker.WrittenAtUnixMs is >= 0 and <= RECENT_WRITE_BEFORE_BOOT_MS ? finding | Finding.DeviceBootedSoonAfterLastWrite : finding;
    }

    public static void Report(SaveWriteMarker? lastWrite, PlayerSaveData loaded, IAnalyticsManager analytics)
    {
        var now = DateTimeOffset.UtcNow.ToUnixTimeMilliseconds();
        var finding = Evaluate(lastWrite, loaded.savesCounter, now, Environment.TickCount64);
        if (finding == Finding.None) return;
        analytics.ReportGenericEvent("SaveLaunchDiagnostics", new Dictionary<string, object>
        {
            ["finding"] = finding.ToString(),
            ["loadedSavesCounter"] = loaded.savesCounter,
            ["loadedLastSaveTime"] = loaded.playerData.lastSaveTime,
            ["loadedBuild"] = loaded.build ?? "",
            ["lastWriteSavesCounter"] = lastWrite!.Value.SavesCounter,
            ["lastWriteBuild"] = lastWrite.Value.Build,
            ["countersBehind"] = lastWrite.Value.SavesCounter - loaded.savesCounter,
            ["secondsSinceLastWrite"] = (now - lastWrite.Value.WrittenAtUnixMs) / 1000,
            ["deviceUptimeSeconds"] = Environment.TickCount64 / 1000,
        });
    }
}
