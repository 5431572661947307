namespace Game.Campaign.Stories;

/// A story to show. Land is the number of the campaign episode whose landscape is the background. For a campaign story, originalCampaignSceneInput is the
/// request to open the campaign that continues when the story ends.
public sealed record CutscenePresenterSceneMessage(string Title, int Land, IReadOnlyList<CutsceneStep> CutsceneSteps)
{
    public CampaignSceneState? originalCampaignSceneInput { get; init; }
}

public readonly record struct CampaignCutsceneCompletedSignal(CampaignSceneState campaignSceneState);
