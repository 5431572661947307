/*
 * Records how the login proceeds and reports waiters that are still held up after 30 seconds. The
 * login code calls the On methods, which only store the latest step, error and counts. Waiting
 * code calls WatchLoginWait when it begins to wait and ReportResolvedIfStuck when it is done;
 * Watch sends the stored state in between if the player still isn't logged in.
 */
using Game.Analytics;
using Infrastructure.Logging;
using Infrastructure.Waiting;

namespace Game.Cloud;

/// Reports why a login takes longer than half a minute. Doesn't affect the login itself.
public sealed class LoginWaitDiagnostics(IFirebaseStateProvider state, IAnalyticsManager analytics, IFrameScheduler frameScheduler)
{
    public const string SKIP_RECENT_LOGIN = "RecentLogin", SKIP_NO_LOCAL_PLAYER = "NoLocalPlayer";

    const string STUCK_EVENT_NAME = "BackendLoginWaitStuck", RESOLVED_EVENT_NAME = "BackendLoginWaitResolved";
    const int STUCK_THRESHOLD_SECONDS = 30, MAX_STUCK_REPORTS_PER_SESSION = 5, MAX_ERROR_LENGTH = 100;

    /// <summary>
    /// A waiter is in watched only while its delay runs. The other two sets are never emptied, so
    /// their limits hold as long as this object lives.
    /// </summary>
    readonly HashSet<string> watched = [], stuck = [], resolved = [];
    Step loginStep;
    string loginError = "", lastSkipReason = "";
    int loginFlowStarts, loginCalls;
    double loginStartedAt;

    enum Step { NotStarted, Pending, Succeeded, Failed }

    public void OnLoginFlowStarted() => loginFlowStarts++;

    public void OnLoginStarted() => (loginStep, loginCalls, loginError, loginStartedAt) = (Step.Pending, loginCalls + 1, "", frameScheduler.UnscaledTime);

    public void OnLoginSucceeded() => (loginStep, loginError) = (Step.Succeeded, "");

    /// <summary>
    /// A missing error becomes an empty text, and one of 250 characters is cut to its first 100.
    /// </summary>
    public void OnLoginFailed(string? error) => (loginStep, loginError) = (Step.Failed, error?[..Math.Min(error.Length, MAX_ERROR_LENGTH)] ?? "");

    public void OnLoginSkipped(string reason) => lastSkipReason = reason;

    public void WatchLoginWait(string waiter, double waitStartedAt)
    {
        // MayReport comes first, so that a refused waiter isn't left in watched. Add returns false
        // while the same waiter is already being watched, which prevents a second delay.
        if (MayReport(waiter) && watched.Add(waiter)) Watch(waiter, waitStartedAt).Forget();
    }

    public void ReportResolvedIfStuck(string waiter, double waitStartedAt)
    {
        if (stuck.Contains(waiter) && resolved.Add(waiter))
            analytics.Report(RESOLVED_EVENT_NAME, ("Function", waiter), ("WaitSec", Since(waitStartedAt)),
                ("LoginCalls", loginCalls), ("LoginFlowStarts", loginFlowStarts));
    }

    async Task Watch(string waiter, double waitStartedAt)
    {
        await frameScheduler.Delay(STUCK_THRESHOLD_SECONDS, unscaled: true);
        // Removed before the checks, so that a waiter that wasn't reported this time can be
        // watched again.
        watched.Remove(waiter);
        // Checked again because other waiters may have used up the five reports during the delay.
        if (state.IsLoggedIn || !MayReport(waiter)) return;

        stuck.Add(waiter);
        VududuzLogger.LogWarning(
            $"{STUCK_EVENT_NAME}: {waiter} waited {Since(waitStartedAt)}s on login. Login={loginStep} '{loginError}', Skip='{lastSkipReason}'");
        // LoginPendingSec is -1 unless a login is running. The number of stuck reports includes
        // this one, since the waiter has just been added.
        analytics.Report(STUCK_EVENT_NAME,
            ("Function", waiter), ("WaitSec", Since(waitStartedAt)), ("LoginFlowStarts", loginFlowStarts), ("LoginStep", $"{loginStep}"),
            ("LoginError", loginError), ("LoginCalls", loginCalls), ("LoginPendingSec", loginStep == Step.Pending ? Since(loginStartedAt) : -1),
            ("LoginSkipReason", lastSkipReason), ("StuckReportsThisSession", stuck.Count), ("FirebaseState", $"{state.State}"),
            ("IsConnected", state.IsConnectedToInternet), ("IsDependencyCheckOk", state.IsDependencyCheckOk),
            ("HasUserId", !string.IsNullOrEmpty(state.UserId)));
    }

    bool MayReport(string waiter) => stuck.Count < MAX_STUCK_REPORTS_PER_SESSION && !stuck.Contains(waiter);

    /// <summary>
    /// The start must come from UnscaledTime too, or the difference means nothing.
    /// </summary>
    long Since(double start) => (long)Math.Round(frameScheduler.UnscaledTime - start);
}
