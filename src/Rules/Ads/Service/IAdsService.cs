namespace Game.Ads.Service;

/// The service that shows advertisements. It identifies them by the id of their ad unit. Events may be raised on any thread.
public interface IAdsService
{
    event Action<AdsUserRegion?>? Initialized;
    event Action<string, AdInfo?>? AdLoaded, AdDisplayed, AdRevenuePaid, AdReceivedReward, AdHidden;
    event Action<string, AdErrorInfo?>? AdLoadFailed, AdDisplayFailed;

    string SdkKey { get; }
    string RewardedAdUnitId { get; }

    /// True if advertisements play inside the game's window: then returning to the game doesn't mean that the advertisement has ended.
    bool IsShownInGameWindow { get; }

    /// True if the service needs the internet. False if all its advertisements are stored locally.
    bool NeedsConnection { get; }

    /// The form that asks for consent to advertisements. Null if no consent is needed.
    IAdsConsentForm? Consent { get; }

    void SetUserId(string userId);
    void Initialize();
    bool IsRewardedAdReady(string adUnitId);
    void LoadRewardedAd(string adUnitId);
    void ShowRewardedAd(string adUnitId, string placement);
}

public interface IAdsConsentForm
{
    bool IsSupported { get; }

    /// Shows the form that asks for consent to advertisements. The callback gets an error, or null.
    void ShowForm(Action<string?> onClosed);
}

public sealed record AdsUserRegion(string? UserGeography, string? CountryCode);
public sealed record AdInfo(string AdUnitId, string? NetworkName = null, string? CreativeId = null,
    string? DspName = null, double Revenue = 0, string? RevenuePrecision = null);

/// An error of the ads service. Waterfall lists the networks that were tried; LastAdapter is the last of them.
public sealed record AdErrorInfo(int Code, string Message, string? Waterfall = null, string? LastAdapter = null)
{
    public static string Describe(AdErrorInfo? error) => error is null ? "no error info" : $"code={error.Code} {error.Message}";
}
