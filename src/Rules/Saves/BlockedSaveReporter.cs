/*
 * Counts the skipped saves of the current suspension and sends one event when a save is skipped at
 * least ten seconds after the suspension began. Nothing runs on a timer: the duration is only
 * checked in OnSaveSkipped, so its caller has to call it for every skipped save.
 */
using Game.Analytics;
using Game.Saves.Files;
using Infrastructure.Diagnostics;

namespace Game.Saves;

/// Reports to analytics, once per start of the game, that saving was blocked for a long time.
public sealed class BlockedSaveReporter(SaveBlockReasonTracker blocks, SaveFileStore fileStore, IAnalyticsManager analytics)
{
    const string LONG_SUSPENSION_EVENT = "SaveSkippedLongSuspension", Source = nameof(SaveGameService);
    const int LONG_SUSPENSION_MS = 10_000;

    long suspension;
    int count;
    bool isReported;

    public void OnSaveSkipped()
    {
        CustomGameLogManager.AddToStartupLog("GameData-Skip save");
        // A suspension is recognized by its start, and a new start sets the count back to 1. If
        // saving is suspended since 5000 and saves are skipped at 6000, 9000 and 15000, the third
        // one reports 10 seconds and 3 skipped saves.
        if (blocks.SuspendedSince is not { } since || isReported) return;
        (suspension, count) = (since, suspension == since ? count + 1 : 1);
        var now = blocks.Ticks();
        if (now - since < LONG_SUSPENSION_MS) return;
        isReported = true;
        // Without a completed write in this process, the time of the last write stays null and is
        // reported as -1.
        var (seconds, lastWrite) = ((now - since) / 1000, fileStore.CompletedWrites > 0 ? fileStore.Marker?.WrittenAtUnixMs : null);
        BugsnagWrapper.Breadcrumb($"{LONG_SUSPENSION_EVENT}: saving suspended for {seconds}s, skipped={count}, source={Source}");
        analytics.Report(LONG_SUSPENSION_EVENT,
            ("suspendedSeconds", seconds), ("skippedSaves", count),
            ("secondsSinceLastWrite", lastWrite is { } written ? (DateTimeOffset.UtcNow.ToUnixTimeMilliseconds() - written) / 1000 : -1),
            ("writesThisProcess", fileStore.CompletedWrites), ("source", Source));
    }
}
