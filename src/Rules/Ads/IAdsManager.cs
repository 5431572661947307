using Game.Rewards;

namespace Game.Ads;

/// Advertisements that the player watches for a reward. It gives nothing itself:
/// a feature asks IsAdReady, shows one, gives its own reward on RewardPlayer, and then tells NotifyRewardAccepted.
public interface IAdsManager
{
    bool AreAdsAllowed { get; }
    bool ShouldShowPrivacySettings { get; }

    /// May begin to load one.
    bool IsAdReady(string placement);
    AdLoadState GetAdLoadState(string placement);
    string? GetAdLoadError(string placement);
    bool IsPlacementOnCooldown(string placement);
    void RequestLoadPlacement(string placement);
    void RetryLoadPlacement(string placement);

    /// Whether the show began; then the callback comes once, later. The recoverable rewards are sent on if the game ends before that.
    /// The promised ones are only seen beside the play, where nothing is recoverable.
    bool ShowRewardedVideo(
        string placement, Action<AdCompletedResultArgs>? callback, IReadOnlyList<PlayerReward>? recoverableRewards = null, IReadOnlyList<PlayerReward>? promisedRewards = null);
    bool TrySkipRewardedAd(string placement);

    /// Starts the placement's cooldown.
    void NotifyRewardAccepted(AdCompletedResultArgs args);
    void ShowPrivacyOptionsForm();
}
