using Game.Campaign.Episodes;
using Game.Characters;
using Game.Rewards;
using Game.Stages;
using Game.StaticData;
using Infrastructure.Content;

namespace Game.Campaign;

/// Checks that the player can obtain everything the campaign promises: recruits, gifts, rewards for stars, and the chests for winning all stages of an
/// episode quickly.
public sealed class CampaignPrizesValidator(
    IGameStaticDataContainer content, Rows<EpisodeConfig> episodes, FtueRewardsDataObject firstRewards, StarsProgressRewardsConfig stars) : IContentValidator
{
    const int STARS_PER_STAGE = 3;

    static readonly SagaDifficulty[] difficulties = Enum.GetValues<SagaDifficulty>();

    IEnumerable<CampaignStageData> Stages => content.Campaign.Stages.Values;

    public IEnumerable<string> Mistakes() =>
    [
        .. Stages.SelectMany(Gifts),
        .. Stars(),
        .. from stage in Stages
           where stage.BlitzDefinitions.Any(goal => goal.Value.MaxTurns <= 0)
           select $"campaign/tuning.json: {stage.AnalyticsTitle} needs a blitz goal for each difficulty",
        .. from episode in episodes.Values
           from hero in episode.Drops
           where hero is not { type: CharacterTypes.CharacterTypeHero, charValue: ObjectRarity.Common or ObjectRarity.Uncommon }
           select $"campaign/campaign.json: episode {episode.Episode} drops {hero.displayName}, who is no common or uncommon hero",
    ];

    /// Checks the gifts for first victories in a stage. A gift replaces all other rewards of that victory, so it must contain at least as much. A hero who
    /// can join the player after the stage only does so if there is a gift.
    IEnumerable<string> Gifts(CampaignStageData stage)
    {
        var place = $"campaign/first-rewards.json: {stage.StageID}";
        if (stage.HasRecruit && firstRewards.GetFtueStageRewardsData(stage.StageID, SagaDifficulty.Normal) == null)
            yield return $"{place}: without an entry its recruit never comes";
        if (stage.HasRecruit && !stage.DialogsPerWave.Any(wave => wave.endDialog.Count > 0))
            yield return $"campaign/campaign.json: {stage.StageID}: its recruit joins without a word";
        foreach (var gift in firstRewards.FtueStageRewardsData.Where(gift => gift.stageId == stage.StageID))
        {
            var plain = stage.PerDifficultyRewardsConfiguration[gift.difficulty];
            foreach (var owed in plain.FirstTimeOnlyRewards.Prepend(new(RewardType.gold, plain.GoldReward)))
                if (gift.rewards.Where(owed.IsSimilarReward).Sum(reward => reward.amount) < owed.amount)
                    yield return $"{place}: poorer than a plain first victory, which gives {owed.amount} {owed.rewardType}";
        }
    }

    IEnumerable<string> Stars()
    {
        var toWin = STARS_PER_STAGE * Stages.Count();
        if (stars.totalStars != toWin) yield return $"campaign/stars.json: totalStars must be {toWin}";
        foreach (var difficulty in difficulties)
        {
            var tiers = stars.rewardsPerDifficulty[difficulty] ?? [];
            if (tiers.Count == 0 || stars.finalReward[difficulty] == null) yield return $"campaign/stars.json: {difficulty} needs tiers and a final reward";
            if (tiers.Count * stars.totalStarsPerTier >= stars.totalStars)
                yield return $"campaign/stars.json: the tiers of {difficulty} leave no stars for the final reward";
        }
    }
}
