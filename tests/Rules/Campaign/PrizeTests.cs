/*
 * Checks the star milestones, the chest for blitz victories and the star summary of a land. xUnit
 * builds a new instance, and so a new household, for each test case and disposes it afterwards.
 * The milestone test writes star counts straight into the progress data, while the chest test
 * completes real stages one by one.
 */
using Game.Campaign;
using Game.Campaign.Prizes;
using Game.Rewards;
using Tests.Analytics;
using Tests.Players;
using Xunit;

namespace Tests.Campaign;

public sealed class PrizeTests : IDisposable
{
    const SagaDifficulty Normal = SagaDifficulty.Normal;

    readonly Household home = GrownPlayer.AtHome(1);

    public void Dispose() => home.Dispose();

    [Fact]
    public void Every_prize_of_the_bar_is_taken_once_also_where_a_tier_has_fewer_than_the_one_before()
    {
        var heard = new HeardAnalytics();
        var track = home.Create<StarsProgressDataManager>(new StarsProgressRewardsConfig
        {
            totalStarsPerTier = 100,
            totalStars = 300,
            rewardsPerDifficulty = new() { { Normal, [Tier(1, 2, 4, 8), Tier(16, 32)] } },
            finalReward = new() { { Normal, new(RewardType.gold, 64) } },
        });
        var (bar, gold) = (home.Create<StarsSegmentedProgressBarViewModel>(track, heard), home.Player.gold);

        Assert.Equal("60/300 60%: 25 50 75 100", With(stars: 60));
        // The prizes are powers of two, so the running total tells which were taken: 3 is 1+2, 63
        // is 1 to 32, and 127 adds the final 64.
        Assert.Equal(3, TakeAll());
        // The bar stays on the first tier while its prizes of 4 and 8 are untaken, although 299
        // stars reach into the third, and its progress stops at 100%.
        Assert.Equal("299/300 100%: 25 50 75 100", With(stars: 299));
        Assert.Equal(63, TakeAll());
        // With both tiers emptied the bar spans 200 to 300, so 250 stars are 50%.
        Assert.Equal("250/300 50%: 300", With(stars: 250));
        With(stars: 300);
        Assert.Equal((127, true, true), (TakeAll(), bar.DidCollectFinalReward, track.IsFinalRewardCollected(Normal)));
        Assert.Equal("CollectCampaignStarsMilestone Difficulty=Normal Milestone=7 Stars=300", heard.Events[^1]);

        string With(int stars)
        {
            home.Get<IGameProgressManager>().GetStarsCollectionData(Normal).starsCollected = stars;
            bar.RefreshData();
            return $"{bar.CounterText} {bar.Progress * 100:0}%: {string.Join(' ', bar.RewardsInfo.Select((_, index) => bar.SegmentItemsAmountText(index)))}";
        }

        long TakeAll()
        {
            // Taps 0 0 1 1 2 2 3 3, three times over. The second tap must pay nothing, and 2 and 3
            // are tapped even on tiers with fewer segments.
            for (var tap = 0; tap < 24; tap++) bar.CollectSegmentRewardClicked(tap / 2 % 4);
            return home.Player.gold - gold;
        }

        static RewardsPerTier Tier(params int[] amounts) => new() { rewards = [.. amounts.Select(amount => new PlayerReward(RewardType.gold, amount))] };
    }

    [Fact]
    public void The_blitz_chest_comes_once_and_only_for_a_whole_episode()
    {
        var (prizes, stages) = (home.Get<QuickVictoryChestCollector>(), home.AllStages.FindAll(stage => stage.episodeNumber == 1));
        foreach (var stage in stages)
        {
            Assert.False(prizes.TryCollect(1, Normal));
            home.Get<IGameProgressManager>().CompleteCampaignStage(stage.stageId, null, StageStars.BlitzStars, EpisodeType.Story, null, Normal);
        }
        Assert.Equal((true, false), (prizes.TryCollect(1, Normal), prizes.TryCollect(1, Normal)));
        Assert.False(prizes.RecordOf(1, SagaDifficulty.Hard).IsBlitzPrizeTaken);
        Assert.False(prizes.RecordOf(episode: 99, Normal).IsBlitzPrizeReady);
    }

    /// <summary>
    /// Each digit is cast to the stars of one stage. A sixth 3 lights the second star, and a single
    /// 2 among ten puts out the third.
    /// </summary>
    [Theory]
    [InlineData("", "Off Off Off")]
    [InlineData("3333300000", "Full Off Off")]
    [InlineData("3333310000", "Full Full Off")]
    [InlineData("4444433333", "Blitz Full Full")]
    [InlineData("4444442333", "Blitz Blitz Off")]
    public void The_stars_of_a_land_sum_up_those_of_its_stages(string stages, string expected) =>
        Assert.Equal(expected, string.Join(' ', StageStarStateExtensions.SumUp([.. stages.Select(stars => (StageStars)(stars - '0'))])));
}
