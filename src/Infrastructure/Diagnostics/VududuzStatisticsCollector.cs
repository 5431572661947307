/*
 * Holds diagnostic state in static fields, which other code sets as things happen, and turns it
 * into one dictionary for a low-memory report. ToMemoryWarningDict reads the fields when it is
 * called, so each dictionary is a snapshot that later changes don't affect. The timings in
 * Performance are reported separately and aren't part of it.
 */
using Infrastructure.Clocks;

namespace Infrastructure.Diagnostics;

/// Collects what the game reports when memory is low: its calls to the server, its time in the background, and what it has loaded.
public static partial class VududuzStatisticsCollector
{
    public static string asyncLoadSceneRequestedScene = "SplashScene";
    public static bool adsManagerInitComplete, prefabeStoreManagerLoaded;

    /// <summary>
    /// Values that may be missing get a placeholder, so that every key is present: "N/A" for a null
    /// state, -1 seconds if no earlier low-memory event is known. The interval is cut to whole
    /// seconds, so 59.8 becomes 59.
    /// </summary>
    public static Dictionary<string, object?> ToMemoryWarningDict() => new()
    {
        ["firebaseFunctionCallCount"] = FirebaseStats.functionCallCount,
        ["firebaseFunctionFailCount"] = FirebaseStats.functionFailCount,
        ["firebaseFunctionFailNoInternetConnectionCount"] = FirebaseStats.functionFailNoInternetConnectionCount,
        ["firebaseFunctionSuccessCount"] = FirebaseStats.functionSuccessCount,
        ["firebaseLatestState"] = (object?)FirebaseStats.latestState ?? "N/A",
        ["firebaseDependencyCheckOk"] = FirebaseStats.dependencyCheckOk,
        ["firebaseDependencyStatus"] = (object?)FirebaseStats.dependencyStatus ?? "N/A",
        ["firebaseIsDBReady"] = FirebaseStats.isDBReady(),
        ["secSinceLastLowMem"] = LowMemoryStats.lastOccurence is { } last ? (int)(GameClock.Current.Now - last).TotalSeconds : -1,
        ["lowMemCountInSession"] = LowMemoryStats.countInSession,
        ["isInBackground"] = BackgroundStats.isInBackground,
        ["moveToBackgroundCount"] = BackgroundStats.moveToBackgroundCount,
        ["asyncLoadSceneRequestedScene"] = asyncLoadSceneRequestedScene,
        ["adsManagerInitComplete"] = adsManagerInitComplete,
        ["prefabeStoreManagerLoaded"] = prefabeStoreManagerLoaded,
    };

    public static class FirebaseStats
    {
        public static int functionCallCount, functionFailCount, functionFailNoInternetConnectionCount, functionSuccessCount;
        /// <summary>
        /// Typed as Enum so that any enum fits. Null until first set.
        /// </summary>
        public static Enum? latestState, dependencyStatus;
        public static bool dependencyCheckOk;
        /// <summary>
        /// Called anew for each dictionary and without a null check, so a replacement must not be
        /// null. Until it is replaced, the database counts as not ready.
        /// </summary>
        public static Func<bool> isDBReady = () => false;
    }

    public static class LowMemoryStats
    {
        /// <summary>
        /// Must come from GameClock, since it is subtracted from that clock's Now. Set it after
        /// building the dictionary: if it is set before, the reported interval is about 0 instead
        /// of the time since the previous event.
        /// </summary>
        public static DateTime? lastOccurence;
        public static int countInSession;
    }

    public static class BackgroundStats
    {
        public static int moveToBackgroundCount;
        public static bool isInBackground;
    }
}
