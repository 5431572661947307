/*
 * Plays the campaign by settling finished battles and checks the progress after each stage. The
 * households share one fake disk, so whatever a later one knows about an earlier one went through
 * the save. One test goes through all lands and collects announcements and prizes on the way, and
 * the other adds lands to a campaign that was already finished. Both look for open stages through
 * the same helper.
 */
using Game.Campaign;
using Game.Campaign.Episodes;
using Game.Campaign.Prizes;
using Game.Characters;
using Game.ProgressBars;
using Game.Rewards;
using Infrastructure.Signals;
using Tests.Players;
using Tests.Saves;
using Xunit;

namespace Tests.Campaign;

/// Plays the whole campaign without a screen, and closes the game after each land.
public sealed class WholeCampaignTests
{
    [Fact]
    public void From_a_new_game_into_Hard_each_stage_opens_in_its_turn_and_each_feature_is_announced_and_each_prize_taken_once()
    {
        var (disk, announced, prizes) = (new FakeDisk(), new List<UnlockItemType>(), new List<PlayerReward>());
        for (var episode = 1; episode <= RealContent.Tables.Campaign.Indices.Count; episode++)
        {
            // Disposed at the end of each round, before the next household reads the disk.
            using var home = new Household(disk, content: RealContent.Tables);
            if (episode == 1) home.Flow.SetInitialParty(RealContent.IdOf("aldric"), RealContent.IdOf("kaya"));
            // Each household has its own signal bus, so the subscription is renewed while the list
            // lives on across all of them.
            home.Get<IProjectContextSignalBus>().Subscribe<FeatureUnlockedSignal>(signal => announced.Add(signal.Feature));
            var saga = home.Get<ISagaProgressManager>();

            foreach (var stage in home.AllStages.Where(stage => stage.episodeNumber == episode))
            {
                // Exactly one stage may be open and unfinished: winning it must open the next one
                // and no more.
                Assert.Equal([stage], Ahead(home, SagaDifficulty.Normal));
                Assert.Equal((episode, SagaDifficulty.Normal), (saga.GetCurrentEpisodeNumber(EpisodeType.Story, SagaDifficulty.Normal), saga.GetMaxUnlockedDifficulty()));

                // with two losses, with none, and with one
                foreach (var fallen in (int[])[2, 0, 1]) home.Settle(home.Ended(new(stage.stageObject!, SagaDifficulty.Normal), fallen: fallen));
                prizes.AddRange(TakePrizes(home));
            }
        }

        using var later = new Household(disk, content: RealContent.Tables);
        var unlocks = later.Get<IUnlockConditionsManager>();
        Assert.Equal(SagaDifficulty.Hard, later.Get<ISagaProgressManager>().GetMaxUnlockedDifficulty());
        Assert.Equal([later.AllStages[0]], Ahead(later, SagaDifficulty.Hard));
        // 144 stages with 3 stars each.
        Assert.Equal(432, later.Get<IGameProgressManager>().GetStarsCollectionData(SagaDifficulty.Normal).starsCollected);

        var track = later.Get<StarsProgressRewardsConfig>();
        // The expected prizes are those of Normal, while Hard is open by now, so the difficulty is
        // set before the bar is asked again.
        later.Get<ISagaDifficultyHolder>().Difficulty = SagaDifficulty.Normal;
        // The prizes must have come in the order of the tiers, with the final reward last.
        Assert.Equal([.. track.rewardsPerDifficulty[SagaDifficulty.Normal]!.SelectMany(tier => tier.rewards), track.finalReward[SagaDifficulty.Normal]!], prizes);
        Assert.Empty(TakePrizes(later));
        // The final reward is a hero, and the player must own him exactly once.
        Assert.Single(later.Player.AllCharacters, hero => hero.BaseId == prizes[^1].itemId);

        // Both sides are in the order of the enum, so a feature that was announced twice or not at
        // all breaks the match.
        Assert.Equal(Enum.GetValues<UnlockItemType>().Where(unlocks.IsUnlocked), announced.Order());
        // These two make sure that the comparison above did not just match empty lists.
        Assert.Contains(UnlockItemType.SagaDifficulty2, announced);
        Assert.Contains(UnlockItemType.MultiBattle, announced);
    }

    [Fact]
    public void Lands_that_are_added_behind_a_finished_campaign_open_and_keep_Hard_waiting()
    {
        var (disk, all) = (new FakeDisk(), RealContent.Tables.Campaign);
        // Only the first land is listed, so winning its stages finishes the campaign and opens
        // Hard. The block closes this household before the next one starts on the same disk.
        using (var home = new Household(disk, content: RealContent.Tables with { Campaign = new EpisodeIndices([all.Indices[0]], all.Stages) }))
        {
            home.Flow.SetInitialParty(RealContent.IdOf("aldric"));
            foreach (var stage in home.AllStages) home.Settle(home.Ended(new(stage.stageObject!, SagaDifficulty.Normal)));
            Assert.True(home.Get<ISagaProgressManager>().IsDifficultyUnlocked(SagaDifficulty.Hard));
        }

        using var later = new Household(disk, content: RealContent.Tables);
        Assert.Equal("2-1", Assert.Single(Ahead(later, SagaDifficulty.Normal)).DisplayName);
        // Hard was open before, but it is locked again while the added lands are not won on
        // Normal.
        Assert.False(later.Get<ISagaProgressManager>().IsDifficultyUnlocked(SagaDifficulty.Hard));
        Assert.Equal("""[{"type":0,"episode":2,"stage":1}]""", later.Get<IGameProgressManager>().GetGameProgressJson());
    }

    static List<PlayerReward> TakePrizes(Household home)
    {
        var (bar, taken) = (home.Get<StarsSegmentedProgressBarViewModel>(), new List<PlayerReward>());
        bar.RefreshData();
        // Searches afresh after each prize, because taking the last one of a tier moves the bar to
        // other segments. The loop ends when FindIndex gives -1, so each click must change the
        // state of its segment.
        while (bar.RewardsInfo.ToList().FindIndex(segment => segment.State == ProgressBarSegmentState.ReadyToCollect) is >= 0 and var index)
        {
            // The reward is read before the click, as the index may point to another segment
            // afterwards.
            taken.Add(bar.RewardsInfo[index].Reward!);
            bar.CollectSegmentRewardClicked(index);
        }
        return taken;
    }

    static IEnumerable<StageDescriptor> Ahead(Household home, SagaDifficulty difficulty) =>
        home.AllStages.Where(stage => home.Get<ISagaProgressManager>().GetOrCreateStageProgress(stage.stageId, difficulty) is { Unlocked: true, DidComplete: false });
}
