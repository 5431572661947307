namespace Game.Ads.Service;

/// Whoever shows the advertisements. It knows them by the id of their unit, and its events may come on any thread.
public interface IAdsService
{
    event Action<AdsInitializationResult?>? Initialized;
    event Action<string, AdInfo?>? AdLoaded, AdDisplayed, AdRevenuePaid, AdReceivedReward, AdHidden;
    event Action<string, AdErrorInfo?>? AdLoadFailed, AdDisplayFailed;

    string SdkKey { get; }
    string RewardedAdUnitId { get; }

    /// It plays inside the game's own window: a player who comes back to that is still watching.
    bool IsShownInGameWindow { get; }

    /// False where all that is shown lies on this machine.
    bool NeedsConnection { get; }

    /// Null where nobody has to be asked for his consent.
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

    /// Called back with what went wrong, or with null.
    void ShowForm(Action<string?> onClosed);
}

public sealed record AdsInitializationResult(string? UserGeography, string? CountryCode);
public sealed record AdInfo(string AdUnitId, string? NetworkName = null, string? CreativeId = null,
    string? DspName = null, double Revenue = 0, string? RevenuePrecision = null);

/// The waterfall is the round of networks that were asked in vain; the last of them answered as the adapter.
public sealed record AdErrorInfo(int Code, string Message, string? Waterfall = null, string? LastAdapter = null)
{
    public static string Describe(AdErrorInfo? error) => error is null ? "no error info" : $"code={error.Code} {error.Message}";
}
