namespace Game.Campaign.Stories;

/// A story to show. originalCampaignSceneInput is passed on when a campaign story ends.
public sealed record CutscenePresenterSceneMessage(string Title, int Land, IReadOnlyList<CutsceneStep> CutsceneSteps)
{
    public CampaignSceneState? originalCampaignSceneInput { get; init; }
}

public readonly record struct CampaignCutsceneCompletedSignal(CampaignSceneState campaignSceneState);
