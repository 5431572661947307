using Game.Rewards.Personalized;

namespace Game.StaticData;

/// Settings that don't belong to a single feature's configuration.
public sealed class GameConfiguration
{
    /// The hours that a player must wait before joining another guild.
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

/// The minimum time between two popups that open automatically in the kingdom. Measured in seconds if isIntervalDelayTimeBased is true, otherwise in frames.
public sealed class PopupCoordinationConfiguration
{
    public bool isIntervalDelayTimeBased { get; init; } = true;
    public int intervalDelayFrames { get; init; }
    public float intervalDelaySeconds { get; init; } = .4f;
}
