using Game.Rewards;

namespace Game.Ads;

/// Rewarded advertisements. This service grants no rewards: a feature checks IsAdReady, shows an advertisement, grants its own reward on RewardPlayer, and
/// then calls NotifyRewardAccepted.
public interface IAdsManager
{
    bool AreAdsAllowed { get; }
    bool ShouldShowPrivacySettings { get; }

    /// True if an advertisement is ready. If not, this may start loading one.
    bool IsAdReady(string placement);
    AdLoadState GetAdLoadState(string placement);
    string? GetAdLoadError(string placement);
    bool IsPlacementOnCooldown(string placement);
    void RequestLoadPlacement(string placement);
    void RetryLoadPlacement(string placement);

    /// Shows an advertisement. If it returns true, the callback follows exactly once. If the game ends before that, the player gets recoverableRewards by
    /// message. Meanwhile promisedRewards are displayed or, if null, recoverableRewards.
    bool ShowRewardedVideo(
        string placement, Action<AdCompletedResultArgs>? callback,
        IReadOnlyList<PlayerReward>? recoverableRewards = null, IReadOnlyList<PlayerReward>? promisedRewards = null);
    bool TrySkipRewardedAd(string placement);

    /// Starts the pause before the placement's next advertisement.
    void NotifyRewardAccepted(AdCompletedResultArgs args);
    void ShowPrivacyOptionsForm();
}
