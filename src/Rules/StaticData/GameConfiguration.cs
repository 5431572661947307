using Game.Rewards.Personalized;

namespace Game.StaticData;

/// Settings of features that are none of their own.
public sealed class GameConfiguration
{
    /// How long one waits after leaving a guild.
    public int guildJoinIntervalHours { get; init; } = 1;
    public int playerLevelToAskForRating { get; init; } = 10;
    public OfferConfiguration offerConfiguration { get; init; } = new();
    public PersonalizedRewardsConfiguration personalizedRewards { get; init; } = new();
    public PopupCoordinationConfiguration popupCoordinationConfiguration { get; init; } = new();
}

public sealed class OfferConfiguration
{
    public int popupIntervalMinutes { get; init; } = 5;
    public int offerPopupExclusionMinutes { get; init; } = 30;
    public int loginToFirstPopupIntervalMinutes { get; init; } = 2;
    public int playerLevelToUnlockServerOffers { get; init; } = 6;
    public int secondsToRotatePromotedBubble { get; init; } = 10;
}

/// The pause between two popups: seconds or frames.
public sealed class PopupCoordinationConfiguration
{
    public bool isIntervalDelayTimeBased { get; init; } = true;
    public int intervalDelayFrames { get; init; }
    public float intervalDelaySeconds { get; init; } = .4f;
}
