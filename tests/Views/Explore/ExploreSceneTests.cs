using Game.Campaign;
using Game.Explore;
using Game.Shell;
using Tests.Screens;

namespace Tests.Explore;

public sealed class ExploreSceneTests : SceneTests
{
    public override IEnumerable<Sample> Samples => [new(IGameSceneManager.EXPLORE_SCENE) { Name = "Explore", Opening = Open }];

    protected override int Day => 1;

    protected override void Prepare(PlayedGame game) => game.Host.Services.Get<GameFlow>().BeginOnTheRoad();

    static void Open(PlayedGame game)
    {
        var explore = game.Host.Services.Get<IExploreOrchestrator>();
        if (explore.IsInExplore) game.Open(explore.EndExplore);
        game.Host.Run(() => Task.FromResult(game.Kingdom.Get<ICampaignSceneUIController>().TryStartExploreFromCurrentZone()));
        game.AwaitLand();
    }
}
