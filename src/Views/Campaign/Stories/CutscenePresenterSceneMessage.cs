namespace Game.Campaign.Stories;

/// A story to be told. One of the campaign hands its request back when it is over.
public sealed record CutscenePresenterSceneMessage(string Title, int Land, IReadOnlyList<CutsceneStep> CutsceneSteps)
{
    public CampaignSceneState? originalCampaignSceneInput { get; init; }
}

public readonly record struct CampaignCutsceneCompletedSignal(CampaignSceneState campaignSceneState);
