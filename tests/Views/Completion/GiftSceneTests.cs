/*
 * Supplies samples of the result scene for loot, a hero, chests and a new level, and one of the
 * level rewards scene. Opening asks the running game for a result, and Then waits for a button or
 * lets a fixed time pass, so that each picture shows a certain moment of the animation.
 */
using Game.Completion;
using Game.Completion.LevelPrizes;
using Game.Rewards;
using Tests.Screens;

namespace Tests.Completion;

public sealed class GiftSceneTests : SceneTests
{
    public override IEnumerable<Sample> Samples =>
    [
        new(CompletionScene.Name) { Name = "Result-Gift", Opening = game => game.Ask(() => game.Gifts.ShowRewardsCompletionScreen(Results.Loot)), Then = game => game.See("CollectButton") },
        new(CompletionScene.Name) { Name = "Result-Hero", Opening = Hero, Then = game => game.See("CollectButton") },
        new(CompletionScene.Name) { Name = "Result-Chest", Opening = Chests, Then = game => game.Host.Run(seconds: .4) },
        new(CompletionScene.Name) { Name = "Result-ChestOpen", Opening = Chests, Then = game => game.Tap("TapToOpen").See("CollectButton").Host.Run(seconds: .8) },
        new(CompletionScene.Name)
        {
            Name = "Result-LevelUp",
            Opening = game => game.Present(new CompletionScreenPayload(CompletionScreenViewState.PlayerLevelUp)),
            Then = game => game.Host.Run(seconds: .9),
        },
        new(PlayerLevelRewardsScene.Name),
    ];

    /// The level that unlocks dragons.
    protected internal override void Prepare(PlayedGame game) => game.LocalPlayer.data.level = 19;

    /// <summary>
    /// The gold beside the hero makes this a result with two rewards.
    /// </summary>
    static void Hero(PlayedGame game) =>
        game.Ask(() => game.Gifts.ShowRewardsCompletionScreen([PlayerReward.PlayerRewardHero(RealContent.IdOf("tinka"), 1, 1), new(RewardType.gold, 5000)]));

    /// <summary>
    /// Two chests, so one still waits while the first is shown. Result-Chest leaves that one
    /// closed, and Result-ChestOpen taps it.
    /// </summary>
    static void Chests(PlayedGame game) => game.Ask(() => game.Gifts.HandleChanceRewards([game.BlitzChest(5), game.BlitzChest(1)], "Test"));
}
