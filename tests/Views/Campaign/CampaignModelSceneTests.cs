/*
 * Supplies one sample of the campaign scene, opened with an explicit payload of episode, stars and
 * hero.
 */
using Game.Campaign;
using Tests.Screens;

namespace Tests.Campaign;

public sealed class CampaignModelSceneTests : SceneTests
{
    public override IEnumerable<Sample> Samples =>
    [
        new(CampaignScene.Name, _ => new CampaignPayload(Episode.All[Game.Samples.Episode], Game.Samples.Stars, Hero: "redtide")),
    ];
}
