namespace Game.Cloud;

/// What can be switched on from afar.
public interface IABTests
{
    bool ShouldAllowAds { get; }
    bool ShouldAllowCommunityMessage { get; }
    bool ShouldAllowSurveyMessage { get; }
    bool ShouldAllowFreeGiftsOnOffers { get; }
    bool ShouldAskForUserConsent { get; }
}
