namespace Game.Cloud;

/// What can be switched on from afar.
public partial interface IABTests
{
    bool ShouldAllowCommunityMessage => false;
    bool ShouldAllowSurveyMessage => false;
}
