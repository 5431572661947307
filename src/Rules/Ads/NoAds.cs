/*
 * Answers each query with a fixed value and ignores each command, so it keeps no state and calls
 * may come in any order.
 */
using Game.Rewards;

namespace Game.Ads;

/// Allows none, so that every button for one stays hidden.
public sealed class NoAds : IAdsManager
{
    public bool AreAdsAllowed => false;
    public bool ShouldShowPrivacySettings => false;

    public bool IsAdReady(string placement) => false;
    public AdLoadState GetAdLoadState(string placement) => AdLoadState.Idle;
    public string? GetAdLoadError(string placement) => null;
    public bool IsPlacementOnCooldown(string placement) => false;
    public void RequestLoadPlacement(string placement) { }
    public void RetryLoadPlacement(string placement) { }
    /// <summary>
    /// Returns false without invoking the callback or keeping recoverableRewards, so a caller must
    /// go on from the return value.
    /// </summary>
    public bool ShowRewardedVideo(string placement, Action<AdCompletedResultArgs>? callback, IReadOnlyList<PlayerReward>? recoverableRewards = null) => false;
    public bool TrySkipRewardedAd(string placement) => false;
    public void NotifyRewardAccepted(AdCompletedResultArgs args) { }
    public void ShowPrivacyOptionsForm() { }
}
