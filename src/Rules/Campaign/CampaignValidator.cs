/*
 * Collects content mistakes as readable messages, each naming the file to correct. Mistakes joins
 * the results of all checks, so one finding doesn't hide the others, and an empty result means
 * that nothing was found. The checks read the finished campaign, not the raw rows. LevelDrops
 * compares neighbours in the order in which Stages lists them, so it depends on CampaignBuilder
 * adding stages in playing order.
 */
using Game.Rewards;
using Game.Stages;
using Game.StaticData;
using Infrastructure.Content;
using static Game.Wording.GameConsts.Characters;

namespace Game.Campaign;

/// Checks that every stage can be played and gives rewards, and that all stages named in other tables exist.
sealed class CampaignValidator(
    IGameStaticDataContainer content, SagaDifficultiesConfigObject difficulties,
    RewardBundlesContainer bundles, FtueRewardsDataObject firstRewards) : IContentValidator
{
    public IEnumerable<string> Mistakes() =>
    [
        .. content.Campaign.Stages.Values.SelectMany(stage =>
            content.CheckBoard($"campaign/campaign.json: {stage.StageID}", stage.battleMapTemplateRef, stage.EnemyDefinition(default).Waves)),
        .. content.Campaign.Stages.Values.SelectMany(MissingBundles),
        .. LevelDrops(),
        .. HardOpensAtTheEnd(),
        .. SagaDifficultyExtensions.SortedDifficulties.Where(difficulty => !KnowsAllSteps(difficulties.Economy[difficulty]))
            .Select(difficulty => $"campaign/difficulties.json: {difficulty} needs a row for each rank and each ascension"),
        .. StagesNamedElsewhere().Where(named => !content.Campaign.Stages.ContainsKey(named.Stage))
            .Select(named => $"{named.Place}: there is no stage \"{named.Stage}\""),
    ];

    /// <summary>
    /// A null config fails the pattern and is reported, too. Ascensions count from 0, so they need
    /// one row more than the highest level.
    /// </summary>
    static bool KnowsAllSteps(SagaDifficultyEconomyConfig? config) =>
        config is { rankConfigs.Count: MAX_RANK, ascendConfigs.Count: MAX_ASCENSION_LEVEL + 1 };

    /// Returns an error message for each stage whose enemies have a lower level than those of the previous stage in the same episode.
    IEnumerable<string> LevelDrops() =>
        from land in content.Campaign.Stages.Values.GroupBy(stage => stage.EpisodeNumberFromStageId())
        from difficulty in SagaDifficultyExtensions.SortedDifficulties
        from step in land.Zip(land.Skip(1))
        let levels = (Before: step.First.EnemyDefinition(difficulty).Level, Now: step.Second.EnemyDefinition(difficulty).Level)
        where levels.Now < levels.Before
        select $"campaign/tuning.json: {step.Second.AnalyticsTitle} on {difficulty}: after enemies of level {levels.Before} come some of level {levels.Now}";

    /// Checks that the milestone for the Hard difficulty is the campaign's last stage, since Hard is unlocked when all stages are won.
    IEnumerable<string> HardOpensAtTheEnd()
    {
        // MaxBy gives null if no episode is available, and the check is then skipped.
        var episode = content.Campaign.Indices.Where(episode => episode.IsAvailable).MaxBy(episode => episode.episodeNumber);
        // Stage numbers start at 1, so stagesAmount is also the last stage's number: 12 stages in
        // episode 3 give "CampaignStage-E03-S12".
        if (episode?.GetStageAddress(episode.stagesAmount) is { } last && content.Milestones.SagaDifficultyUnlockStage != last)
            yield return $"campaign/milestones.json: sagaDifficultyUnlockStage must be the last stage, \"{last}\"";
    }

    /// <summary>
    /// Goes through all difficulties, so a label that is missing on three of them is reported three
    /// times.
    /// </summary>
    IEnumerable<string> MissingBundles(CampaignStageData stage) =>
        from bundle in stage.PerDifficultyRewardsConfiguration.SelectMany(rewards => rewards.Value.RewardBundles)
        where !bundles.Bundles.Any(known => known.label == bundle.rewardBundleLabel)
        select $"campaign/campaign.json: {stage.StageID}: there is no bundle \"{bundle.rewardBundleLabel}\"";

    /// <summary>
    /// Reflection treats every public string property of the milestones as a stage id. A new string
    /// property with another meaning would be reported as an unknown stage.
    /// </summary>
    IEnumerable<(string Place, string Stage)> StagesNamedElsewhere() =>
    [
        .. from milestone in typeof(GameProgressMilestonesDataObject).GetProperties()
           where milestone.PropertyType == typeof(string)
           select ($"campaign/milestones.json: {milestone.Name}", (string)milestone.GetValue(content.Milestones)!),
        .. firstRewards.FtueStageRewardsData.Select(rewards => ("campaign/first-rewards.json", rewards.stageId)),
    ];
}
