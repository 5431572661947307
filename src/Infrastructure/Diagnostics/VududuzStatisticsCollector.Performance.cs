/*
 * Times backend calls by function name and reports the totals through BugsnagWrapper.
 * BeginFunctionCall stores a start time and starts the reporting loop if none is running;
 * EndFunctionCall adds the elapsed time and the outcome to the same FunctionStats entry. The loop
 * wakes each minute and sends all entries as breadcrumbs, followed by one notification. Totals
 * aren't reset after a report, so they cover the time since the first call.
 */
using System.Collections.Concurrent;
using System.Diagnostics;

namespace Infrastructure.Diagnostics;

public static partial class VududuzStatisticsCollector
{
    /// Measures how long backend functions take. Logged once a minute if there are new values.
    public static class Performance
    {
        static readonly ConcurrentDictionary<string, FunctionStats> funcs = [];
        static bool reportRequired, isReporting;

        /// <summary>
        /// Starts as CollectOnly, the enum's zero value, so calls are measured from the beginning,
        /// but nothing is sent until this is set to CollectAndReport.
        /// </summary>
        public static ReporterState reporterState { get; set; }

        public static void BeginFunctionCall(string functionName)
        {
            if (reporterState == ReporterState.Off) return;
            reportRequired = true;
            funcs.GetOrAdd(functionName, name => new(name)).Start = Stopwatch.GetTimestamp();
            // The loop runs synchronously up to its first await, so isReporting is already true
            // when this line returns.
            if (!isReporting) _ = ReportEachMinute();
        }

        public static void EndFunctionCall(string functionName, bool success)
        {
            // A name that was never begun is ignored, and a call that ends while the state is Off
            // isn't counted.
            if (reporterState == ReporterState.Off || !funcs.TryGetValue(functionName, out var stats)) return;
            stats.Seconds += Stopwatch.GetElapsedTime(stats.Start).TotalSeconds;
            stats.Calls++;
            if (success) stats.Successes++;
        }

        static async Task ReportEachMinute()
        {
            // Off is noticed only after the current delay. Until then isReporting stays true, so
            // switching back on within that minute continues this loop instead of starting a
            // second one.
            for (isReporting = true; reporterState != ReporterState.Off;)
            {
                await Task.Delay(TimeSpan.FromMinutes(1));
                if (reporterState != ReporterState.CollectAndReport || !reportRequired) continue;
                // Cleared before the entries are read, so that a call beginning during the report
                // is left for the next one. In CollectOnly the flag stays set, and the values go
                // out once reporting is switched on.
                reportRequired = false;
                // Ascending by whole seconds times calls, so the costliest functions come last:
                // 2.9 seconds in 10 calls rank as 20.
                foreach (var stats in funcs.Values.OrderBy(stats => (long)stats.Seconds * stats.Calls)) BugsnagWrapper.Breadcrumb($"{stats}");
                BugsnagWrapper.Notify("FirebasePerformance", "See breadcrumbs", "");
            }
            isReporting = false;
        }

        sealed class FunctionStats(string name)
        {
            public long Start;
            public double Seconds;
            public int Calls, Successes;

            public override string ToString() => $"{name}: {(long)Seconds}sec {Calls}/{Successes} total/succ.";
        }
    }

    public enum ReporterState
    {
        CollectOnly = 0,
        CollectAndReport = 1,
        Off = 2,
    }
}
