/*
 * Checks that rewards reach the player and that the completion screen is announced with the right
 * content. Each test gives something through the rewards handler or the player, then compares the
 * inventory with its state before and looks at the payloads caught from the signal bus. The last
 * tests cover the label of a sold artifact and the tiles of the level prizes.
 */
using Game.Artifacts;
using Game.Characters;
using Game.Completion;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Chances;
using Game.Rewards.Items;
using Game.Rewards.Looks;
using Game.Rewards.Progressive;
using Infrastructure.Signals;
using Tests.Players;
using Xunit;

namespace Tests.Completion;

public sealed class GivingTests : IDisposable
{
    const int Emberwing = 734;

    /// <summary>
    /// xUnit creates the class anew for each test case, so no gift or payload carries over to
    /// another.
    /// </summary>
    readonly Household home = GrownPlayer.AtHome(1);
    readonly List<ICompletionScreenMinimalPayload> shown = [];

    /// <summary>
    /// Subscribes before a test gives anything, so the payloads are gathered from the start and in
    /// the order of their signals.
    /// </summary>
    public GivingTests() => home.Get<IProjectContextSignalBus>().Subscribe<ShowCompletionScreenSignal>(signal => shown.Add(signal.Payload));

    ISimpleRewardsHandler Gifts => home.Get<ISimpleRewardsHandler>();
    /// <summary>
    /// Reads the current count on each access, so a test has to keep the earlier value in a local
    /// before it gives anything.
    /// </summary>
    int Shards => home.Get<IPlayerShardsManager>().GetShardCount(Emberwing);

    public void Dispose() => home.Dispose();

    [Fact]
    public void Chests_among_other_rewards_are_opened_each_by_itself_and_all_is_given_before_it_is_shown()
    {
        var (wood, shards) = (Wood(), Shards);
        var chests = PlayerReward.PlayerChanceBoxReward(ChanceRewardType.BlitzChest, level: 2);
        chests.amount = 2;
        // This runs while the screen is being announced, so it proves that the wood and both
        // chests' shards (2 × 8 = 16) have already arrived by then.
        home.Get<IProjectContextSignalBus>().Subscribe<ShowCompletionScreenSignal>(_ => Assert.Equal((wood + 5, shards + 16), (Wood(), Shards)));

        var grantedRewards = Gifts.HandleRewards([chests, new(RewardType.item, 5, 1073)], "Test");

        Assert.Equal(grantedRewards, Assert.IsType<CompletionScreenPayload>(Assert.Single(shown)).MainRewards);
        Assert.DoesNotContain(grantedRewards, reward => reward.IsChanceReward);
        // Grouping puts the contents back together by chest. Two groups of 8 show that the chests
        // weren't merged into one of 16.
        Assert.Equal([8, 8], ResolvedContainerReward.Group(grantedRewards.OfType<ContainerResolvedPlayerReward>()).Select(chest => chest.Rewards.Single(reward => reward.IsShardReward).amount));

        int Wood() => home.Player.itemAmount(PurchaseableItemTypes.ConstructionMaterial, 1073);
    }

    [Fact]
    public void A_chest_that_is_collected_like_any_reward_is_opened_once_and_shown()
    {
        var shards = Shards;
        // Goes through the player instead of the handler. A chest opened twice on this way would
        // give 16 shards instead of 8.
        home.Player.CollectRewards([PlayerReward.PlayerChanceBoxReward(ChanceRewardType.BlitzChest, level: 2)], new("Test"));

        Assert.Equal(shards + 8, Shards);
        Assert.Equal(8, Assert.IsType<CompletionScreenPayload>(Assert.Single(shown)).MainRewards.Single(reward => reward is { IsShardReward: true, IsContainerResolvedReward: true }).amount);
    }

    [Fact]
    public void Nothing_opens_no_screen_and_a_quiet_gift_none_either()
    {
        var gold = home.Player.gold;
        Gifts.HandleRewards([], "Test");
        Gifts.HandleChanceRewards([], "Test");
        Gifts.ShowRewardsCompletionScreen(null);
        // The gold has to arrive although no screen is shown. The check for an empty list below
        // covers all four calls.
        Gifts.HandleRewards([new(RewardType.gold, 7)], "Test", shouldShowCompletionScreen: false);
        Assert.Empty(shown);
        Assert.Equal(gold + 7, home.Player.gold);
    }

    [Fact]
    public void A_payload_keeps_what_it_was_given_when_the_list_is_used_again()
    {
        List<PlayerReward> work = [new(RewardType.gold, 7)];
        Gifts.ShowRewardsCompletionScreen(work);
        Gifts.ShowContainerRewardsCompletionScreen([new(home.Get<IChanceRewardDataManager>().GetForType(ChanceRewardType.BlitzChest, 1)!, work)]);
        // Emptied only after both payloads were created: one that held on to this list would now
        // have no rewards.
        work.Clear();
        Assert.Single(((CompletionScreenPayload)shown[0]).MainRewards);
        Assert.Single(((ContainerRewardCompletionScreenPayload)shown[1]).ResolvedContainerRewards[0].Rewards);
    }

    [Fact]
    public void An_artifact_that_was_sold_on_its_way_out_of_a_chest_still_tells_its_price()
    {
        // The price is set by hand, as if the artifact had been sold already, and has to be at the
        // end of the label.
        var sold = PlayerReward.PlayerArtifactReward(1, 3, ArtifactType.Helmet, 0);
        sold.sellForGold = 250;
        var chest = home.Get<IChanceRewardDataManager>().GetForType(ChanceRewardType.BlitzChest, 1)!;
        Assert.EndsWith("250", new ContainerResolvedPlayerReward(chest.AsPlayerReward, chest, sold).Label(new FloatingLabelData("First win"))!.Label);
    }

    [Theory]
    [InlineData(0, 4, RewardTierState.Locked)]
    [InlineData(1, 10, RewardTierState.Collected)]
    [InlineData(2, 10, RewardTierState.Locked)]
    public void A_level_prize_is_collected_from_its_level_on(int tile, int level, RewardTierState state)
    {
        home.Player.data.level = level;
        var prizes = home.Get<PlayerLevelRewardsListViewModel>();
        // Tiles stand for every fifth level: tile 1 is level 10 and collected at 10, tile 2 is
        // level 15 and still locked. A missing tile becomes the default with day 0, which fails
        // the comparison instead of throwing.
        Assert.Equal((5 * (tile + 1), state, RewardType.item), prizes.QueryTile(tile) is { } found ? (found.day, found.state, found.reward.rewardType) : default);
        Assert.Null(prizes.QueryTile(prizes.TilesCount));
    }
}
