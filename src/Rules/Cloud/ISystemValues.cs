namespace Game.Cloud;

public interface ISystemValues
{
    string SysMinSupportedVersion { get; }
    string SysMinSupportedVersionAdvancedPlayers { get; }
    string SystemRecommendedUpdate { get; }
    IReadOnlyList<string> SystemBlockedBuildNumbers { get; }
    /// The built-in defaults of the settings that the server can change, by their names.
    IReadOnlyDictionary<string, object> AllConstKeys { get; }
    bool BugSnagLogErrors { get; }
    bool BugSnagLogWarnings { get; }
    /// Whose performance is measured: "on" for everybody, "off", or a comma-separated list of user ids.
    string ReportPerformanceSettings { get; }
    bool ShouldLogUmpErrors { get; }
    int FunctionsVersion { get; }
    bool EnableEarlyAds { get; }
    bool RestoredSaveGuardEnabled { get; }
    int OffersPopupDelaySeconds { get; }
    int LoginToFirstOfferPopupIntervalSeconds { get; }
    bool MixpanelClientEnabled { get; }
}
