/*
 * Replaces the ads manager where a test needs only the outcome of an ad: the result given at
 * construction goes straight to the callback, without a service, a load or a clock.
 */
using Game.Ads;
using Game.Rewards;

namespace Tests.Ads;

/// All advertisements are ready, and end at once.
sealed class WatchedAds(AdsResult result, bool canSkip = false) : IAdsManager
{
    public bool WasAccepted { get; private set; }
    public bool AreAdsAllowed => true;
    public bool ShouldShowPrivacySettings => false;

    public bool ShowRewardedVideo(
        string placement, Action<AdCompletedResultArgs>? callback, IReadOnlyList<PlayerReward>? recoverableRewards = null, IReadOnlyList<PlayerReward>? promisedRewards = null)
    {
        // The callback runs before the method returns, so the caller's next line already sees its
        // effects. The rewards passed in are ignored.
        callback?.Invoke(new(result, placement));
        return true;
    }

    /// <summary>
    /// Remembers only that some reward was accepted, not which.
    /// </summary>
    public void NotifyRewardAccepted(AdCompletedResultArgs args) => WasAccepted = true;
    public bool IsAdReady(string placement) => true;
    public AdLoadState GetAdLoadState(string placement) => AdLoadState.Idle;
    public string? GetAdLoadError(string placement) => null;
    public bool IsPlacementOnCooldown(string placement) => false;
    public bool TrySkipRewardedAd(string placement) => canSkip;
    public void RequestLoadPlacement(string placement) { }
    public void RetryLoadPlacement(string placement) { }
    public void ShowPrivacyOptionsForm() { }
}
