using Infrastructure.Logging;

namespace Game.Analytics;

/// Helper methods with which features create their analytics events.
public static class AnalyticsReportExtensions
{
    extension(IAnalyticsManager analytics)
    {
        /// Reports an event to analytics. Parameters whose key ends with a question mark are left out if they are null or empty. For others a missing value
        /// is an error.
        public void Report(string eventName, params ReadOnlySpan<(string Key, object? Value)> parameters)
        {
            var given = new OrderedDictionary<string, object?>(parameters.Length);
            foreach (var (key, value) in parameters)
                if (!key.EndsWith('?')) given[key] = value;
                else if (value is not (null or "")) given[key[..^1]] = value;
            analytics.ReportGenericEvent(eventName, given.Count == 0 ? null : given);
        }

        public void ReportScreenOpen(string? screenName, params ReadOnlySpan<(string Key, object? Value)> additionalParams)
        {
            if (screenName != null) analytics.Report("ScreenOpen", [.. additionalParams, ("ScreenName", screenName)]);
        }

        /// Reports an event and its duration to analytics. Does nothing if start or end isn't set.
        public void ReportTimedEvent(string eventName, DateTime startTime, DateTime endTime)
        {
            if (startTime != DateTime.MinValue && endTime != DateTime.MaxValue)
                analytics.Report(eventName, ("seconds", (float)(endTime - startTime).TotalSeconds));
        }

        public void TrackExperiment(string experimentName, string variantName, params ReadOnlySpan<(string Key, object? Value)> additionalParams) =>
            analytics.Report("ExperimentStarted", [("ExperimentName", experimentName), ("VariantName", variantName), .. additionalParams]);

        public void ReportCurrencyUsage(string currencyName, string? sink, long used, long currBalance)
        {
            if (sink == null)
            {
                VududuzLogger.LogError("ReportUsage: Sink is empty, it will result in a crash in production");
                return;
            }
            analytics.Report($"{currencyName}Used", ("Sink", sink), ("Amount", used), ("Owned", currBalance));
            analytics.ReportCurrencyBalance(currencyName, currBalance);
        }

        public void ReportCurrencyBalance(string currencyName, long currBalance) => analytics.SetSuperProperty($"Curr{currencyName}", currBalance);
    }
}
