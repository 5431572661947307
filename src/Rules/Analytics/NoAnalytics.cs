namespace Game.Analytics;

public sealed class NoAnalytics : IAnalyticsManager;
