using Game.Rewards;

namespace Game.StaticData.Economy;

/// The reward for players who return after a long absence. The texts are localization keys.
public sealed class WelcomeBackData
{
    public int ThresholdInDays { get; init; } = 14;
    public int OncePerDays { get; init; } = 90;
    public string WelcomeBackMessageKey { get; init; } = "welcome-back";
    public string WelcomeBackDisplayText { get; init; } = "Inbox.WelcomeBack.Title";
    public string WelcomeBackMessage { get; init; } = "Inbox.WelcomeBack.Text";
    public IReadOnlyList<PlayerReward> WelcomeBackRewards { get; init; } = [];
}
