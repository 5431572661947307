using Game.Rewards;

namespace Game.StaticData.Economy;

/// The gift for lords who were away for long. The texts are keys, or speak for themselves.
public sealed class WelcomeBackData
{
    public int ThresholdInDays { get; init; } = 14;
    public int OncePerDays { get; init; } = 90;
    public string WelcomeBackMessageKey { get; init; } = "welcome-back";
    public string WelcomeBackDisplayText { get; init; } = "Welcome back!";

    public string WelcomeBackMessage { get; init; } =
        "My lord,\nThe heroes have been wishing for your return ever since you left!\n\n"
        + "The king has ordered me to deliver you this handsome package. We trust you to make good use of these precious resources.";

    public IReadOnlyList<PlayerReward> WelcomeBackRewards { get; init; } = [];
}
