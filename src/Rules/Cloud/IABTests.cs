namespace Game.Cloud;

/// Features that the server can enable and disable.
public interface IABTests
{
    bool ShouldAllowAds { get; }
    bool ShouldAllowCommunityMessage { get; }
    bool ShouldAllowSurveyMessage { get; }
    bool ShouldAllowFreeGiftsOnOffers { get; }
    bool ShouldAskForUserConsent { get; }
}
