namespace Game.Ads.Service;

/// Receives the events of the advertisement that it has requested.
public interface IMaxRewardedAdListener
{
    void HandleMaxAdDisplayed(AdInfo? ad);
    void HandleMaxAdDisplayFailed(AdErrorInfo? error);
    void HandleMaxAdRevenuePaid(AdInfo? ad);
    void HandleMaxAdReceivedReward(AdInfo? ad);
    void HandleMaxAdHidden(AdInfo? ad);
}
