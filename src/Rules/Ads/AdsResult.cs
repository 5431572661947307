
/*
 * Names how an advertisement ended; DoubleRewards grants its reward on RewardPlayer alone.
 */
namespace Game.Ads;

public enum AdsResult { VideoStopped, RewardPlayer, FailedToShow }
