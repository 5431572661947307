/*
 * Decides whether an episode's blitz chest can be taken, and hands it out. RecordOf combines the
 * stars of the stages with the player's collected mark, and ChestOf looks up the configured prize.
 * TryCollect needs both, then sets the mark, gives the rewards and reports them.
 */
using Game.Analytics;
using Game.Campaign.Episodes;
using Game.Completion;
using Game.Players;
using Game.Rewards.Chances;
using Game.Saves;

namespace Game.Campaign.Prizes;

/// Gives the chest for blitz victories, those within a limited number of turns, on all stages of an episode. Once per difficulty.
public sealed class QuickVictoryChestCollector(
    ISagaProgressManager saga, IEpisodeMapLookupService episodes, ILocalPlayerProvider players, IChanceRewardDataManager chests,
    ISimpleRewardsHandler rewards, ISaveGameService saves, IAnalyticsManager analytics)
{
    const string Source = "BlitzVictoryChest";

    public EpisodeStarProgress RecordOf(int episode, SagaDifficulty difficulty)
    {
        List<ImmutableStageProgress> stages = [];
        // Without a local player the list stays empty, so TotalStars is 0 and the prize is never
        // ready. TryCollect relies on this when it uses LocalPlayer without a null check.
        if (players.LocalPlayer is not null) saga.GetEpisodeProgresses(episode, difficulty, stages);
        var mark = players.LocalPlayer?.data.BlitzStarsCollectionData.GetValueOrDefault(episode)?[difficulty];
        return new([.. stages.Select(stage => stage.stageStars)], mark is { didCollect: true });
    }

    /// <summary>
    /// Null if the episode is unknown or has no blitz prize on this difficulty; TryCollect then
    /// changes nothing.
    /// </summary>
    public ChanceReward? ChestOf(int episode, SagaDifficulty difficulty) =>
        episodes.GetEpisodeData(EpisodeType.Story, episode)?.PerDifficultyBlitzCompletionReward[difficulty] is { } prize
            ? chests.ConvertToChanceReward(prize)
            : null;

    public bool TryCollect(int episode, SagaDifficulty difficulty)
    {
        if (!RecordOf(episode, difficulty).IsBlitzPrizeReady || ChestOf(episode, difficulty) is not { } chest) return false;
        IReadOnlyList<ResolvedContainerReward> opened;
        // The mark and the rewards share one transaction, so that neither is saved without the
        // other. The completion screen is held back here and shown after the transaction ends.
        using (saves.BeginTransaction())
        {
            var marks = players.LocalPlayer!.data.BlitzStarsCollectionData;
            marks.TryAdd(episode, new());
            marks[episode].SettableInstance[difficulty] = new() { didCollect = true };
            opened = rewards.HandleChanceRewards([chest], Source, shouldShowCompletionScreen: false);
        }
        analytics.ReportBlitzSliderEndGoalCollected(episode, difficulty);
        rewards.ShowContainerRewardsCompletionScreen(opened);
        return true;
    }
}
