/*
 * Supplies two samples for the inherited scene tests, a chest preview and its probabilities
 * dialog, both built from the same blitz chest.
 */
using Game.Rewards.Chests;
using Game.Rewards.Probabilities;
using Tests.Completion;
using Tests.Screens;

namespace Tests.Rewards;

public sealed class ChestSceneTests : SceneTests
{
    public override IEnumerable<Sample> Samples =>
    [
        new(ChanceRewardPreviewScene.Name, game => RewardContainerInfo.Of(game.BlitzChest(4))),
        new(RewardsProbabilitiesDialogScene.Name, game => new RewardProbabilitiesViewModel(game.BlitzChest(4).GetRewardsProbabilities())),
    ];
}
