/*
 * Turns the result of each managed update into reports about stalled uploads. OnManagedUpdate
 * passes the skip reason to Observe, which asks the stall monitor whether a stall has begun or
 * ended and sends the matching breadcrumb and event. When an operation ends, Run stores its stage
 * and success in lastStage and lastSucceeded, which the report about the end of a stall reads
 * later.
 */
using Game.Analytics;
using Infrastructure.Diagnostics;
using static Game.CloudSaves.CloudUploadSkipReason;

namespace Game.CloudSaves;

/// The part that reports to analytics when the save couldn't be uploaded to the cloud for a long time.
public sealed partial class CloudUploader
{
    readonly CloudUploadStallMonitor stallMonitor = new();
    /// <summary>
    /// Null until the first operation has ended. An operation that throws counts as false.
    /// </summary>
    bool? lastSucceeded;
    SaveUploadStage lastStage;

    long LocalSavesCounter => players.LocalPlayer?.savedData?.savesCounter ?? -1;

    void Observe(CloudUploadSkipReason reason)
    {
        // A running operation counts as the blocker, whatever the skip reason is. If Start has
        // just begun one, reason is None but blocking is already UploadInProgress.
        var blocking = IsBusy ? UploadInProgress : reason;
        // The start time tells two operations in a row apart. The 0 has no effect, as the monitor
        // uses this time only for UploadInProgress.
        var report = stallMonitor.Observe(blocking, reason, requests.HasPendingRequest, frameScheduler.UnscaledTime, running?.StartedAt ?? 0);
        if (report == CloudUploadStallMonitor.Report.Stalled) ReportCloudUploadStalled();
        else if (report == CloudUploadStallMonitor.Report.StallEnded) ReportCloudUploadStallEnded(blocking);
    }

    void ReportCloudUploadStalled()
    {
        var stage = IsBusy ? $"{storage.CurrentSaveUploadStage}" : "none";
        var seconds = (long)(frameScheduler.UnscaledTime - stallMonitor.EpisodeStart);
        BugsnagWrapper.Breadcrumb(
            $"Cloudsave: uploads held back {seconds}s, reason={stallMonitor.EpisodeReason}, stage={stage}, skips={stallMonitor.SkipCount}");
        // -1 means that there is no value. lastUpload is negative infinity before the first upload
        // and after a wake-up, which can't be converted to a meaningful number of seconds.
        analytics.Report("SaveUploadStalled",
            ("skipReason", $"{stallMonitor.EpisodeReason}"), ("stage", stage), ("secondsElapsed", seconds), ("skipCount", stallMonitor.SkipCount),
            ("localSavesCounter", LocalSavesCounter), ("uploadSavesCounter", running?.SavesCounter ?? -1), ("isMultiDeviceCheck", running?.IsCheck == true),
            ("hasPendingForcedRequest", requests.HasPendingForcedRequest),
            ("secondsSinceLastCloudSave", double.IsFinite(lastUpload) ? (long)(frameScheduler.UnscaledTime - lastUpload) : -1));
    }

    void ReportCloudUploadStallEnded(CloudUploadSkipReason newBlockingReason)
    {
        // Only a stalled operation has an outcome; other reasons just cease. The stored stage is
        // used because storage may already be busy with the next operation.
        var (outcome, stage) = stallMonitor.EndedReason == UploadInProgress
            ? (lastSucceeded switch { true => "succeeded", false => "failed", null => "unknown" }, $"{lastStage}")
            : ("unblocked", "none");
        BugsnagWrapper.Breadcrumb(
            $"Cloudsave: held-back uploads ended after {(long)stallMonitor.EndedSeconds}s, "
            + $"reason={stallMonitor.EndedReason}, outcome={outcome}, stage={stage}");
        analytics.Report("SaveUploadStallEnded",
            ("skipReason", $"{stallMonitor.EndedReason}"), ("outcome", outcome), ("stage", stage), ("durationSeconds", (long)stallMonitor.EndedSeconds),
            ("skipCount", stallMonitor.EndedSkipCount), ("nextSkipReason", $"{newBlockingReason}"), ("localSavesCounter", LocalSavesCounter));
    }
}
