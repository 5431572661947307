using Game.Rewards;

namespace Game.Ads;

/// Advertisements that the player watches for a reward. It gives nothing itself:
/// a feature asks IsAdReady, shows one, gives its own reward on RewardPlayer, and then tells NotifyRewardAccepted.
public interface IAdsManager
{
    bool AreAdsAllowed { get; }
    bool ShouldShowPrivacySettings { get; }

    /// If none is ready, this may begin to load one.
    bool IsAdReady(string placement);
    AdLoadState GetAdLoadState(string placement);
    string? GetAdLoadError(string placement);
    bool IsPlacementOnCooldown(string placement);
    void RequestLoadPlacement(string placement);
    void RetryLoadPlacement(string placement);

    /// True when the show began: then the callback comes once, later. If the game ends before that, the recoverable rewards are sent by letter.
    /// The promised rewards are shown beside the play. Without them it shows the recoverable ones.
    bool ShowRewardedVideo(
        string placement, Action<AdCompletedResultArgs>? callback, IReadOnlyList<PlayerReward>? recoverableRewards = null, IReadOnlyList<PlayerReward>? promisedRewards = null);
    bool TrySkipRewardedAd(string placement);

    /// Starts the placement's cooldown.
    void NotifyRewardAccepted(AdCompletedResultArgs args);
    void ShowPrivacyOptionsForm();
}
