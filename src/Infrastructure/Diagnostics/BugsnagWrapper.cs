/*
 * Stands between the program and the current ICrashReporter. Errors arrive through the logger's
 * event, which the static constructor connects to Notify; Notify drops frequent repeats and adds
 * the state of the process. Breadcrumbs, context, user and metadata go straight to the reporter,
 * which holds them for later reports. Start should come early, since nothing sent before it is
 * passed on afterwards.
 */
using Infrastructure.Caches;
using Infrastructure.Logging;
using Infrastructure.Values;
using Infrastructure.Waiting;

namespace Infrastructure.Diagnostics;

/// Passes errors to the crash reporter, which writes them to a file. Ignored before the reporter is started.
public static class BugsnagWrapper
{
    const int MAX_ERRORS_BEFORE_BLOCK = 9;
    const string AD_ON_SCREEN_METADATA_SECTION = "Ad";
    static readonly string sessionId = Guid.NewGuid().ToString();
    /// <summary>
    /// Counts by exact message text, so messages that differ in a number or a name are counted
    /// apart.
    /// </summary>
    static readonly LruCache<string, int> reportedErrorsCount = new(20);
    static readonly OverridableValue<ICrashReporter?> reporters = new(null);
    /// <summary>
    /// Remembered here because the reporter takes a single context string, which is rebuilt from
    /// both parts.
    /// </summary>
    static string scene = "", screenStack = "";

    /// <summary>
    /// Runs at the first use of this class, so logged errors reach Notify only after something,
    /// such as Start, has touched it.
    /// </summary>
    static BugsnagWrapper() => VududuzLogger.OnLogToExternalSink += Notify;

    /// <summary>
    /// Looked up at each use, so that Replace takes effect at once and its end restores the earlier
    /// reporter.
    /// </summary>
    static ICrashReporter? reporter => reporters.Current;

    public static void Start(ICrashReporter crashReporter) => reporters.Default = crashReporter;

    /// Uses another reporter until the returned scope is disposed, for tests.
    public static OverridableValue<ICrashReporter?>.Scope Replace(ICrashReporter crashReporter) => reporters.Replace(crashReporter);

    /// Passes an error to the crash reporter, which writes it to a file. Repeated errors are only passed on a few times.
    public static void Notify(string name, string message, string stacktrace)
    {
        // The reporter is checked first, so errors before the start don't use up a message's
        // allowance.
        if (reporter is null || IsBlocked(message)) return;
        // Captured only for errors that are passed on, since it reads system files. The separate
        // section name keeps these values apart from the "Resources" that ReportResourceStats
        // stored earlier.
        var resources = ProcessResourceStats.Capture();
        reporter.Notify(name, message, stacktrace,
        [
            ("App", "connectivity", GeneralUtils.SafeGet(() => DeviceInfo.Network, "Unknown")),
            ("App", "frameCount", FrameSchedulerProvider.Current.Frame),
            .. resources.IsValid ? Metadata("ResourcesAtSend", resources) : [],
        ]);
    }

    public static void Breadcrumb(string message, BreadcrumbType breadcrumbType = BreadcrumbType.Manual, IReadOnlyDictionary<string, object?>? metadata = null)
        => reporter?.LeaveBreadcrumb(message, breadcrumbType, metadata);

    /// <summary>
    /// Copies the extra metadata, so the caller's dictionary stays unchanged. An extra "message" or
    /// "stacktrace" is overwritten by the exception's own.
    /// </summary>
    public static void BreadcrumbException(string breadcrumb, Exception exception, IReadOnlyDictionary<string, object?>? extraMetadata = null)
        => Breadcrumb(breadcrumb, metadata: new Dictionary<string, object?>(extraMetadata ?? new Dictionary<string, object?>())
        {
            ["message"] = exception.Message,
            ["stacktrace"] = exception.StackTrace,
        });

    public static void BreadcrumbIfObjectIsNull<T>(T obj, string varName = "")
    {
        // Names the declared type T, because a null has no runtime type to ask.
        if (obj is null) Breadcrumb($"{typeof(T).FullName} {varName} is null");
    }

    /// Sets the name of the main scene that later error reports contain.
    public static void SetContextScene(string sceneName)
    {
        scene = sceneName;
        // The screens belonged to the previous scene. The scene must be set first, as this call
        // already builds the new context from it.
        SetContextScreenStack("");
    }

    public static void SetContextScreenStack(string screenStackBreadcrumbs)
    {
        screenStack = screenStackBreadcrumbs;
        // Scene "Home" with stack "Shop" gives "Home.Shop"; with an empty stack it gives "Home".
        reporter?.SetContext(string.IsNullOrEmpty(screenStack) ? scene : $"{scene}.{screenStack}");
    }

    public static void SetUser(string userId)
    {
        reporter?.SetUser(userId);
        // The session id is created once per run, so it links reports of the same run even if the
        // user changes.
        reporter?.AddMetadata("User", "SessionId", sessionId);
    }

    public static void SetPlayerName(string name) => reporter?.AddMetadata("User", "Player Name", name);

    public static void PauseSession()
    {
        // Comes before the pause, so that the reporter gets the last figures while its session is
        // still active.
        ReportResourceStats("app-pause");
        reporter?.PauseSession();
    }

    public static void ReportResourceStats(string reason)
    {
        var resources = ProcessResourceStats.Capture();
        // Invalid when neither threads nor maps could be counted, for example on a system without
        // /proc.
        if (reporter is null || !resources.IsValid) return;
        foreach (var (tab, key, value) in Metadata("Resources", resources)) reporter.AddMetadata(tab, key, value);
        // Holds the reason for the measurement, not a time. Each call overwrites the same keys, so
        // later reports show the latest measurement.
        reporter.AddMetadata("Resources", "updatedAt", reason);
        Breadcrumb($"Resources [{reason}]: {resources}", BreadcrumbType.State);
    }

    public static void SetAdOnScreen(string? placement, string? network, string? creativeId, string? dspName)
    {
        // All four keys are written on each call, so nothing of the previous ad remains. An empty
        // placement is kept, while the other three treat empty like null.
        Add("placement", placement ?? "unknown");
        Add("network", string.IsNullOrEmpty(network) ? "unknown" : network);
        Add("creativeId", string.IsNullOrEmpty(creativeId) ? "unknown" : creativeId);
        Add("dspName", string.IsNullOrEmpty(dspName) ? "none" : dspName);

        static void Add(string key, string value) => reporter?.AddMetadata(AD_ON_SCREEN_METADATA_SECTION, key, value);
    }

    public static void ClearAdOnScreen() => reporter?.ClearMetadata(AD_ON_SCREEN_METADATA_SECTION);

    static bool IsBlocked(string? message)
    {
        // A null message, or one framed by "##" and "*", is neither counted nor blocked.
        if (message is null || (message.StartsWith("##") && message.EndsWith('*'))) return false;
        reportedErrorsCount.TryGet(message, out var count);
        reportedErrorsCount.Set(message, ++count);
        // Errors 1 to 9 pass. The 10th is blocked and a summary is logged in its place; after that
        // only the 100th, 1000th and 10000th log another.
        if (count is 10 or 100 or 1000 or 10000)
            VududuzLogger.LogReportedError($"##Got {count} errors of the same type, blocking report. Error: {message}");
        return count > MAX_ERRORS_BEFORE_BLOCK;
    }

    /// <summary>
    /// Gives both callers the same keys. Unknown values are passed on as -1.
    /// </summary>
    static IEnumerable<(string Tab, string Key, object? Value)> Metadata(string tab, ProcessResourceStats resources) =>
    [
        (tab, "threads", resources.ThreadCount),
        (tab, "maps", resources.MapCount),
        (tab, "maxMapCount", resources.MaxMapCount),
        (tab, "mapUsagePercent", resources.MapUsagePercent),
        (tab, "availMemMb", resources.AvailableMemoryMb),
        (tab, "systemLowMemory", resources.SystemLowMemory),
    ];
}
