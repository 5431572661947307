/*
 * Describes five explore zones as samples of the explore scene. Each sample opens its zone with
 * the player's party, moves the party towards a stage once the land is shown, and leaves the land
 * at the end.
 */
using Game.Explore;
using Game.Shell;
using Infrastructure.Content;
using Tests.Screens;

namespace Tests.Explore;

/// Each land before its first battle.
public sealed class ExploreSceneTests : SceneTests
{
    public override IEnumerable<Sample> Samples =>
        [Land("CampaignExploreZone-E01-A"), Land("CampaignExploreZone-E01-C"), Land("CampaignExploreZone-E01-B"), Land("CampaignExploreZone-E02-A"), Land("CampaignExploreZone-E03-A")];

    protected internal override int Day => 1;

    protected internal override void Prepare(PlayedGame game) => game.Host.Services.Get<GameFlow>().StartInExploreZone();

    static Sample Land(string name) => new(IGameSceneManager.EXPLORE_SCENE)
    {
        Name = name,
        Opening = game => game.Host.Run(() =>
        {
            game.Host.Services.Get<IExploreOrchestrator>().StartExplore(new(game.Host.Services.Get<Rows<ExploreZoneData>>()[name], game.Player.Party));
            return Task.CompletedTask;
        }),
        Then = game =>
        {
            var zone = game.AwaitLand().Land.Zone;
            // The first object with a stage id is taken, and the party is put four tiles below it,
            // since y grows upwards.
            game.Wanderer.SetPosition(zone.Ground.PlaceOf(zone.Objects.Values.First(one => one.stageId is not null).At[0]) - new System.Numerics.Vector2(0, 4));
            game.Host.Run(seconds: .5);
        },
        Closing = game =>
        {
            var explore = game.Host.Services.Get<IExploreOrchestrator>();
            // EndExplore is called only while a land is still open.
            if (explore.IsInExplore) game.Open(explore.EndExplore);
        },
    };
}
