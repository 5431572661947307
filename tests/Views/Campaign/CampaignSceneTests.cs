/*
 * Lists the states in which the campaign and story scenes are sampled: the chart, a land, the open
 * difficulty list and two points of a story. Campaign samples open through OpenCampaign, which
 * hands a state to the scene's controller; story samples are given the story of episode 1 as their
 * payload instead.
 */
using Game.Campaign;
using Game.Campaign.Stories;
using Tests.Screens;

namespace Tests.Campaign;

public sealed class CampaignSceneTests : SceneTests
{
    public override IEnumerable<Sample> Samples =>
    [
        new(CampaignScene.Name) { Name = "Chart", Opening = game => game.OpenCampaign(new(episodeIdToShow: 1) { ShowStoryMap = true }) },
        new(CampaignScene.Name) { Name = "Land", Opening = game => Enter(game, 3) },
        new(CampaignScene.Name) { Name = "Difficulties", Opening = game => Enter(game, 2).Tap("PickerButton").Host.Run(seconds: .3) },
        new(CutscenePresenterScene.Name, Story) { Name = "StoryTitle", Then = game => game.See("NextPage") },
        new(CutscenePresenterScene.Name, Story) { Name = "Story", Then = game => game.Tap("NextPage").Tap("NextPage").See("NextPage").Settled() },
    ];

    protected internal override int Day => 1;

    /// <summary>
    /// See requires PreviousLand on screen, so callers must pass an episode whose land shows it;
    /// the samples pass 2 and 3.
    /// </summary>
    static PlayedGame Enter(PlayedGame game, int episode) => game.OpenCampaign(new(episodeIdToShow: episode)).See("PreviousLand");

    static object Story(PlayedGame game) => game.Kingdom.Get<EpisodeStoryPresenter>().Of(1)!;
}

static class CampaignOpening
{
    public static PlayedGame OpenCampaign(this PlayedGame game, CampaignSceneState? state = null)
    {
        game.Open(() => game.Kingdom.Get<ICampaignSceneUIController>().Show(state));
        return game;
    }
}
