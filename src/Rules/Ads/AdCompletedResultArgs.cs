
namespace Game.Ads;

/// How a show ended. A defensive reward is one that the ads service never confirmed.
public readonly record struct AdCompletedResultArgs(AdsResult result, string placement, bool isDefensiveReward = false);
