using static Game.CloudSaves.CloudUploadSkipReason;

namespace Game.CloudSaves;

/// Reports once when uploads have been blocked by the same reason for too long, and once when that ends.
public sealed class CloudUploadStallMonitor(double thresholdSeconds = CloudUploadStallMonitor.DEFAULT_STALL_THRESHOLD_SECONDS)
{
    public const double DEFAULT_STALL_THRESHOLD_SECONDS = 120;

    bool isReported;

    public enum Report { None, Stalled, StallEnded }

    public CloudUploadSkipReason EpisodeReason { get; private set; }
    public double EpisodeStart { get; private set; }
    public int SkipCount { get; private set; }
    public CloudUploadSkipReason EndedReason { get; private set; }
    public double EndedSeconds { get; private set; }
    public int EndedSkipCount { get; private set; }

    /// Updates how long uploads have been blocked, and returns what to report. blockingReason is what prevents uploads now, including one that is still
    /// running; skipReason is why the save has just not been uploaded. All times are in seconds.
    public Report Observe(CloudUploadSkipReason blockingReason, CloudUploadSkipReason skipReason, bool hasPendingRequest, double now, double uploadStartedAt)
    {
        if (!IsTracked(blockingReason, hasPendingRequest)) blockingReason = None;
        var hasEnded = false;
        if (blockingReason != EpisodeReason || (blockingReason == UploadInProgress && uploadStartedAt != EpisodeStart))
        {
            hasEnded = isReported;
            if (hasEnded) (EndedReason, EndedSeconds, EndedSkipCount) = (EpisodeReason, now - EpisodeStart, SkipCount);
            (EpisodeReason, EpisodeStart, SkipCount, isReported) = (blockingReason, blockingReason == UploadInProgress ? uploadStartedAt : now, 0, false);
        }
        if (EpisodeReason != None && skipReason == EpisodeReason) SkipCount++;

        if (hasEnded) return Report.StallEnded;
        if (EpisodeReason == None || isReported || now - EpisodeStart < thresholdSeconds) return Report.None;
        isReported = true;
        return Report.Stalled;
    }

    static bool IsTracked(CloudUploadSkipReason reason, bool hasPendingRequest) =>
        reason == UploadInProgress || (hasPendingRequest && reason is not (None or IntervalNotElapsed or MultiDeviceIntervalNotElapsed or NoInternet));
}
