/*
 * Answers each setting from the texts fetched from the server, or from a default. The properties
 * go through Value, which parses the fetched text and falls back if there was no fetch, the key is
 * missing or the text can't be parsed. Defaults are in AllConstKeys or, for other keys, next to
 * the property. Parsed values aren't kept, so a new Fetched takes effect at the next read.
 */
using Infrastructure.Logging;
using Infrastructure.Versions;

namespace Game.Cloud;

/// The values set by the server, with defaults for those that are missing or invalid.
sealed class RemoteConfigValues : ISystemValues, IABTests
{
    static readonly string blockedBuildsKey = $"system_builds_block_{BuildInfo.Platform}";

    /// The configuration values fetched from the server. Null until a fetch has succeeded.
    public IReadOnlyDictionary<string, string>? Fetched { get; set; }

    /// <summary>
    /// The type of each default must be exactly the one its property asks for, because Value
    /// unboxes it: 60 can be read as an int, but reading it as a long would throw.
    /// </summary>
    public IReadOnlyDictionary<string, object> AllConstKeys { get; } = new Dictionary<string, object>
    {
        ["min_version_supported"] = AppVersion.Text,
        ["min_version_supported_advanced_players"] = AppVersion.Text,
        ["rec_version"] = AppVersion.Text,
        [blockedBuildsKey] = "",
        ["bugsnag_log_errors"] = false,
        ["bugsnag_log_warnings"] = false,
        ["should_log_ump_errors"] = true,
        ["offers_popup_delay_seconds"] = 60,
        ["login_to_first_offer_popup_interval_seconds"] = 0,
        ["enable_early_ads"] = false,
        ["restored_save_guard_enabled"] = true,
        ["mixpanel_client_enabled"] = false,
    };

    public string SysMinSupportedVersion => MinimumVersion("min_version_supported", "");
    public string SysMinSupportedVersionAdvancedPlayers => MinimumVersion("min_version_supported_advanced_players", "for advanced players ");
    public string SystemRecommendedUpdate => Value<string>("rec_version");
    /// <summary>
    /// Empty until a fetch has succeeded; after that, "12,13" gives the two entries "12" and "13".
    /// </summary>
    public IReadOnlyList<string> SystemBlockedBuildNumbers => Fetched == null ? [] : Value<string>(blockedBuildsKey).Split(',');
    public bool BugSnagLogErrors => Value<bool>("bugsnag_log_errors");
    public bool BugSnagLogWarnings => Value<bool>("bugsnag_log_warnings");
    public string ReportPerformanceSettings => Value("report_performance_settings", "off");
    public bool ShouldLogUmpErrors => Value<bool>("should_log_ump_errors");
    /// <summary>
    /// Only 1 selects version 1. A missing value, 0 or 3 all give 2.
    /// </summary>
    public int FunctionsVersion => Value("functions_version", 2) == 1 ? 1 : 2;
    public bool EnableEarlyAds => Value<bool>("enable_early_ads");
    public bool RestoredSaveGuardEnabled => Value<bool>("restored_save_guard_enabled");
    public int OffersPopupDelaySeconds => Value<int>("offers_popup_delay_seconds");
    public int LoginToFirstOfferPopupIntervalSeconds => Value<int>("login_to_first_offer_popup_interval_seconds");
    public bool MixpanelClientEnabled => Value<bool>("mixpanel_client_enabled");

    public bool ShouldAllowAds => Value("allow_ads", true);
    public bool ShouldAllowCommunityMessage => Value("allow_community_message", false);
    public bool ShouldAllowSurveyMessage => Value("allow_survey_message", false);
    public bool ShouldAllowFreeGiftsOnOffers => Value("allow_free_gifts_on_offers", false);
    public bool ShouldAskForUserConsent => Value("should_ask_for_user_consent", false);

    string MinimumVersion(string key, string forWhom)
    {
        // Only a warning: the default is still returned. forWhom brings its own trailing space,
        // because it is placed directly before "but".
        if (Fetched == null) VududuzLogger.LogWarning($"Trying to get min supported version {forWhom}but fetching wasn't allowed");
        return Value<string>(key);
    }

    /// <summary>
    /// Only for keys in AllConstKeys; another key throws a KeyNotFoundException, even if the server
    /// has sent a value for it.
    /// </summary>
    T Value<T>(string key) where T : IParsable<T> => Value(key, (T)AllConstKeys[key]);

    /// <summary>
    /// TryParse returns false for null, so a missing key needs no check of its own. With "abc" for
    /// offers_popup_delay_seconds the result is 60. The invariant culture makes numbers read the
    /// same on every device.
    /// </summary>
    T Value<T>(string key, T fallback) where T : IParsable<T> =>
        T.TryParse(Fetched?.GetValueOrDefault(key), System.Globalization.CultureInfo.InvariantCulture, out var value) ? value : fallback;
}
