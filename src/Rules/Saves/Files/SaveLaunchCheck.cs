/*
 * Compares the marker of the last write with the save that was loaded, and sends an analytics
 * event if Evaluate finds anything. Evaluate works only on its arguments, while Report supplies
 * the clock values and gathers the details. Neither of them changes a save.
 */
using Game.Analytics;

namespace Game.Saves.Files;

/// Checks at the start whether a newer save was lost, for example by a power failure.
public static class SaveLaunchCheck
{
    const long RECENT_WRITE_BEFORE_BOOT_MS = 300_000;

    /// <summary>
    /// Flags that can occur together: a lost save after a sudden restart gives 1 | 2 = 3.
    /// </summary>
    [Flags]
    public enum Finding { None = 0, LoadedOlderThanLastWrite = 1, DeviceBootedSoonAfterLastWrite = 2 }

    public static Finding Evaluate(SaveWriteMarker? lastWrite, long loadedSavesCounter, long now, long uptime)
    {
        if (lastWrite is not { } marker) return Finding.None;
        var finding = marker.SavesCounter > loadedSavesCounter ? Finding.LoadedOlderThanLastWrite : Finding.None;
        // now - uptime is the time of the boot. With a write at 1,000,000 and a boot at 1,120,000
        // the result is 120,000 ms, so the flag is added. A negative result means that the device
        // was already running at the write.
        return now - uptime - marker.WrittenAtUnixMs is >= 0 and <= RECENT_WRITE_BEFORE_BOOT_MS ? finding | Finding.DeviceBootedSoonAfterLastWrite : finding;
    }

    public static void Report(SaveFileStore fileStore, PlayerSaveData loaded, Func<byte[], PlayerSaveData?> read, IAnalyticsManager analytics)
    {
        if (fileStore.Marker is not { } lastWrite) return;
        var (now, uptime) = (DateTimeOffset.UtcNow.ToUnixTimeMilliseconds(), Environment.TickCount64);
        var finding = Evaluate(lastWrite, loaded.savesCounter, now, uptime);
        if (finding == Finding.None) return;
        var (bootDelay, backup) = (now - uptime - lastWrite.WrittenAtUnixMs, fileStore.ReadBackup());
        // The backup is decoded only if the loaded save is older than the last write. A boot
        // before the write is sent as -1, so that it can't be confused with 0 seconds.
        analytics.Report("SaveLaunchDiagnostics",
            ("finding", $"{finding}"),
            ("loadedSavesCounter", loaded.savesCounter),
            ("loadedLastSaveTime", loaded.playerData.lastSaveTime),
            ("loadedBuild", loaded.build ?? ""),
            ("lastWriteSavesCounter", lastWrite.SavesCounter),
            ("lastWriteBuild", lastWrite.Build),
            ("countersBehind", lastWrite.SavesCounter - loaded.savesCounter),
            ("secondsSinceLastWrite", (now - lastWrite.WrittenAtUnixMs) / 1000),
            ("deviceUptimeSeconds", uptime / 1000),
            ("bootAfterLastWriteSeconds", bootDelay < 0 ? -1 : bootDelay / 1000),
            ("writesThisProcess", fileStore.CompletedWrites),
            ("tempFileExists", fileStore.HasUnfinishedWrite),
            ("backupExists", backup != null),
            ("backupSavesCounter?", backup != null && finding.HasFlag(Finding.LoadedOlderThanLastWrite) ? read(backup)?.savesCounter : null));
    }
}
