namespace Game.Ads.Service;

/// Hears of the advertisement that it has asked for.
public interface IMaxRewardedAdListener
{
    void HandleMaxAdDisplayed(AdInfo? ad);
    void HandleMaxAdDisplayFailed(AdErrorInfo? error);
    void HandleMaxAdRevenuePaid(AdInfo? ad);
    void HandleMaxAdReceivedReward(AdInfo? ad);
    void HandleMaxAdHidden(AdInfo? ad);
}
