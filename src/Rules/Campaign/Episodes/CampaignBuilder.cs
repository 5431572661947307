using System.Text.Json;
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Definitions;
using Game.Rewards;
using Game.Rewards.Chances;
using Game.Stages;
using Game.StaticData.Tables;

namespace Game.Campaign.Episodes;

/// Makes the stages of all difficulties out of what is written of each episode.
sealed class CampaignBuilder(IReadOnlyDictionary<string, CharacterBaseData> characters, ICollection<string> mistakes)
{
    const int BLITZ_DIAMONDS = 5, FIRST_VICTORY_DIAMONDS = 10;

    /// Where a stage doesn't say who comes.
    static readonly EnemyGroup[][] usualWaves =
    [
        [new("front", 2), new("back", 1)],
        [new("front", 2), new("back", 2)],
        [new("front", 3), new("back", 2)],
    ];

    public EpisodeIndices Build(IReadOnlyList<EpisodePlan> plans)
    {
        var stages = new Dictionary<string, CampaignStageData>();
        var episodes = new List<EpisodeData>();
        foreach (var plan in plans.OrderBy(plan => plan.Episode))
        {
            var episode = new EpisodeData
            {
                episodeName = plan.Name,
                episodeNumber = plan.Episode,
                stagesAmount = plan.Stages.Count,
                backgroundMusicRef = plan.Music,
                episodeArtifactSet = plan.Set,
                characterRewardsPerDifficulty = Each(difficulty => (IReadOnlyList<StageCharacterRewards>?)Recruits(plan, difficulty)),
                PerDifficultyBlitzCompletionReward = Each(difficulty => (PlayerReward?)PlayerReward.PlayerChanceBoxReward(ChanceRewardType.BlitzChest, 1 + (int)difficulty)),
            };
            episodes.Add(episode);
            for (var stage = 1; stage <= episode.stagesAmount; stage++)
                if (!stages.TryAdd(episode.GetStageAddress(stage), Build(plan, episode.GetStageAddress(stage), stage)))
                    mistakes.Add($"campaign/campaign.json: there are two episodes {plan.Episode}");
        }
        return new(episodes, stages);
    }

    CampaignStageData Build(EpisodePlan episode, string id, int stage)
    {
        var plan = episode.Stage.GetValueOrDefault(stage) ?? new();
        BattleStageWave[] waves = [.. (plan.Waves ?? usualWaves).Select(wave => new BattleStageWave([.. wave.SelectMany(group => Members(group, episode, stage))]))];
        return new()
        {
            StageID = id,
            title = episode.Stages[stage - 1],
            AnalyticsTitle = $"{episode.Episode}-{stage}",
            BattleScenery = episode.Faction.ToBattleScenery(),
            battleMapTemplateRef = plan.Map ?? episode.Maps[(stage - 1) % episode.Maps.Count],
            areDragonsSupported = true,
            BackgroundMusicClipReferences = episode.Music == null ? [] : [episode.Music],
            RecruitCharacterId = plan.Recruit?.id ?? 0,
            StageGuide = plan.Guide,
            DialogsPerWave = plan.Story.Count == 0 ? [] : [new BattleMapDialogsData { startDialog = plan.Story }],
            EnemyDefinitions = Each(difficulty => Strength(difficulty) is var strength ? new StageEnemyDefinitions(strength.Level, strength.Rank, strength.Ascension, waves) : null!),
            BlitzDefinitions = Each(difficulty => new BlitzGoalConfig(plan.BlitzTurns ?? 2 + 2 * waves.Length, [new(RewardType.diamond, BLITZ_DIAMONDS * (1 + (int)difficulty))])),
            PerDifficultyRewardsConfiguration = Each(difficulty => new StageRewardsConfiguration
            {
                RewardBundles = [new($"campaign-{JsonNamingPolicy.KebabCaseLower.ConvertName($"{difficulty}")}", 1)],
                XpReward = Strength(difficulty).Xp,
                GoldReward = Strength(difficulty).Gold,
                FirstTimeOnlyRewards = [new(RewardType.diamond, FIRST_VICTORY_DIAMONDS * (1 + (int)difficulty))],
            }),
        };

        StageStrength Strength(SagaDifficulty difficulty) => new(episode.Episode, stage, difficulty);
    }

    /// Heroes join on the first way through the campaign.
    static StageCharacterRewards[] Recruits(EpisodePlan episode, SagaDifficulty difficulty) =>
    [
        .. from stage in Enumerable.Range(1, episode.Stages.Count)
           let recruit = difficulty == SagaDifficulty.Normal ? episode.Stage.GetValueOrDefault(stage)?.Recruit : null
           select new StageCharacterRewards([], recruit == null ? [] : [recruit.id]),
    ];

    /// Stages begin at different places in the rows of enemies, so that not the same ones come each time.
    IEnumerable<int> Members(EnemyGroup group, EpisodePlan episode, int stage)
    {
        IReadOnlyList<CharacterBaseData> row = group.Who switch
        {
            "front" => episode.Front,
            "back" => episode.Back,
            "boss" => [episode.Boss],
            _ => characters.TryGetValue(group.Who, out var somebody) ? [somebody] : [],
        };
        if (row.Count == 0) mistakes.Add($"campaign/campaign.json: episode {episode.Episode}, stage {stage}: nobody is called \"{group.Who}\"");
        return row.Count == 0 ? [] : Enumerable.Range(stage, group.Count).Select(place => row[place % row.Count].id);
    }

    static PerDifficultyData<T> Each<T>(Func<SagaDifficulty, T> make)
    {
        var table = new PerDifficultyData<T>();
        foreach (var difficulty in Enum.GetValues<SagaDifficulty>()) table.Add(difficulty, make(difficulty));
        return table;
    }
}
