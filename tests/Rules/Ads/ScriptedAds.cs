/*
 * Stands in for the ads service and leaves every step to the test. Loading and showing only change
 * a counter and a flag; the events come when a test calls Start, Load, FailToLoad or Tell. Apart
 * from the start, which Initialize can report by itself, nothing is announced unasked.
 */
using Game.Ads.Service;

namespace Tests.Ads;

/// An ads service that does what a test tells it, and nothing else.
sealed class ScriptedAds : IAdsService
{
    public const string Unit = "unit";

    public event Action<AdsUserRegion?>? Initialized;
    public event Action<string, AdInfo?>? AdLoaded, AdDisplayed, AdRevenuePaid, AdReceivedReward, AdHidden;
    public event Action<string, AdErrorInfo?>? AdLoadFailed, AdDisplayFailed;

    public string SdkKey { get; init; } = "key";
    public string RewardedAdUnitId { get; init; } = Unit;
    public bool IsShownInGameWindow { get; set; }
    public bool NeedsConnection { get; init; } = true;
    /// <summary>
    /// When false, Initialize stays silent and the test calls Start at the moment it wants.
    /// </summary>
    public bool StartsAtOnce { get; init; } = true;
    public IAdsConsentForm? Consent => null;
    public bool IsReady { get; set; }
    public int Loads { get; private set; }

    public void SetUserId(string userId) { }

    public void Initialize()
    {
        if (StartsAtOnce) Start();
    }

    public void Start() => Initialized?.Invoke(new("Other", "DE"));
    public bool IsRewardedAdReady(string adUnitId) => IsReady;
    /// <summary>
    /// Counts the request only. The ad becomes ready through Load, so a test can leave a request
    /// open or let it fail.
    /// </summary>
    public void LoadRewardedAd(string adUnitId) => Loads++;
    public void ShowRewardedAd(string adUnitId, string placement) => IsReady = false;

    public void Load()
    {
        // Set before the event, so a listener that asks at once already finds the ad ready.
        IsReady = true;
        AdLoaded?.Invoke(Unit, new(Unit, "Net|work"));
    }

    public void FailToLoad(int? code) => AdLoadFailed?.Invoke(Unit, code is { } known ? new(known, "no luck") : null);

    /// Reports an event of the service by its short name.
    public void Tell(string word)
    {
        switch (word)
        {
            case "displayed": AdDisplayed?.Invoke(Unit, null); break;
            case "paid": AdRevenuePaid?.Invoke(Unit, new(Unit, "Net|work", Revenue: .01)); break;
            case "reward": AdReceivedReward?.Invoke(Unit, null); break;
            case "hidden": AdHidden?.Invoke(Unit, null); break;
            case "failed": AdDisplayFailed?.Invoke(Unit, new(7, "dark")); break;
            // A misspelt word in a script fails the test instead of passing as an event that never
            // came.
            default: throw new ArgumentException(word);
        }
    }
}
