
namespace Game.Ads;

/// The result of an advertisement. isDefensiveReward: the player gets the reward although the ads service didn't confirm it.
public readonly record struct AdCompletedResultArgs(AdsResult result, string placement, bool isDefensiveReward = false);
