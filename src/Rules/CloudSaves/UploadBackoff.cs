/*
 * Holds back uploads after a failure: Schedule opens a cooldown, and Skips tells before an upload
 * whether the cooldown still blocks it. Both measure by the scheduler's unscaled time. The
 * cooldown applies to the user id stored with it, and Clear ends it, so that the next failure
 * starts at 20 seconds again.
 */
using Game.Analytics;
using Game.Cloud;
using Infrastructure.Diagnostics;
using Infrastructure.Waiting;

namespace Game.CloudSaves;

/// Pauses uploads after failures, each time twice as long, until another user signs in. Being offline doesn't count as a failure.
sealed class UploadBackoff(IFirebaseStateProvider state, IAnalyticsManager analytics, IFrameScheduler frameScheduler)
{
    const int MIN_COOLDOWN_SECONDS = 20, MAX_COOLDOWN_SECONDS = 300, MAX_FAILURE_REASON_LENGTH = 120;

    double end;
    int window;
    string reason = "";
    string? user;
    bool wasSkipReported;

    public void Schedule(string failure)
    {
        if (!state.IsConnectedToInternet) return;
        // Starting from 0, repeated failures give 20, 40, 80, 160 and then 300 seconds, since 320
        // is clamped.
        window = Math.Clamp(2 * window, MIN_COOLDOWN_SECONDS, MAX_COOLDOWN_SECONDS);
        (end, user) = (frameScheduler.UnscaledTime + window, state.UserId);
        reason = failure[..Math.Min(failure.Length, MAX_FAILURE_REASON_LENGTH)];
        wasSkipReported = false;
        BugsnagWrapper.Breadcrumb($"Cloudsave: Upload failed, scheduling retry in {window} seconds.");
    }

    public void Clear() => (end, window) = (0, 0);

    public bool Skips(string file)
    {
        // Rounded up, so that 0.2 seconds left still count as 1 and block.
        var left = (int)Math.Ceiling(end - frameScheduler.UnscaledTime);
        if (left <= 0 || user != state.UserId || !state.IsConnectedToInternet) return false;
        if (wasSkipReported) return true;

        // Reported once per cooldown; Schedule resets the flag.
        wasSkipReported = true;
        BugsnagWrapper.Breadcrumb($"Cloudsave: upload skipped, failure cooldown {left}s left of {window}s, file={file}, last failure: {reason}");
        analytics.Report("SaveUploadCooldownSkip", ("cooldownRemainingSeconds", left),
            ("cooldownWindowSeconds", window), ("lastFailureReason", reason), ("file", file));
        return true;
    }
}
