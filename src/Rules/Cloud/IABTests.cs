namespace Game.Cloud;

/// Features that the server can switch on and off.
public interface IABTests
{
    bool ShouldAllowAds { get; }
    bool ShouldAllowCommunityMessage { get; }
    bool ShouldAllowSurveyMessage { get; }
    bool ShouldAllowFreeGiftsOnOffers { get; }
    bool ShouldAskForUserConsent { get; }
}
