using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Definitions;
using Game.Guides;
using Game.Rewards;
using Game.Rewards.Chances;
using Game.Stages;
using Game.StaticData.Tables;

namespace Game.Campaign.Episodes;

/// Makes the stages of all difficulties from the episodes' rows in campaign.json.
sealed class CampaignBuilder(
    IReadOnlyDictionary<string, CharacterBaseData> characters,
    IReadOnlyDictionary<string, BattleMapData> maps, IReadOnlyDictionary<string, StageTuning> tunings,
    IReadOnlyDictionary<string, BossGuide> guides, ICollection<string> mistakes)
{
    const int BLITZ_DIAMONDS = 5;

    public EpisodeIndices Build(IReadOnlyList<EpisodeConfig> plans)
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
                episodeArtifactSet = plan.Set?.Name,
                artifactDataPerDifficulty = Each<IReadOnlyList<StageArtifactData>?>(difficulty =>
                    [.. Enumerable.Range(1, plan.Stages.Count).Select(stage => new StageDrops(plan, stage, difficulty).Artifact)]),
                characterRewardsPerDifficulty = Each<IReadOnlyList<StageCharacterRewards>?>(difficulty =>
                    [.. Enumerable.Range(1, plan.Stages.Count).Select(stage => new StageDrops(plan, stage, difficulty).CharacterRewards)]),
                PerDifficultyBlitzCompletionReward =
                    Each(difficulty => (PlayerReward?)PlayerReward.PlayerChanceBoxReward(ChanceRewardType.BlitzChest, 1 + (int)difficulty)),
            };
            episodes.Add(episode);
            for (var stage = 1; stage <= episode.stagesAmount; stage++)
                if (!stages.TryAdd(episode.GetStageAddress(stage), Build(plan, episode.GetStageAddress(stage), stage)))
                    mistakes.Add($"campaign/campaign.json: there are two episodes {plan.Episode}");
        }
        return new(episodes, stages);
    }

    CampaignStageData Build(EpisodeConfig episode, string id, int stage)
    {
        var plan = episode.PlanOf(stage);
        var name = $"{episode.Episode}-{stage}";
        var forces = new StageEnemiesBuilder(episode, stage, characters, maps);
        var tuning = tunings.GetValueOrDefault(name, StageTuning.None);
        foreach (var who in forces.UnknownNames) mistakes.Add($"campaign/campaign.json: episode {episode.Episode}, stage {stage}: nobody is called \"{who}\"");
        return new()
        {
            StageID = id,
            title = episode.Stages[stage - 1],
            AnalyticsTitle = name,
            BattleScenery = episode.Backdrop ?? episode.Faction.ToBattleScenery(),
            SceneryName = episode.SceneryOf(stage),
            battleMapTemplateRef = episode.MapOf(stage),
            areDragonsSupported = true,
            BackgroundMusicClipReferences = episode.Music == null ? [] : [episode.Music],
            RecruitCharacterId = plan.Recruit?.id ?? 0,
            StageGuide = forces.HasBoss ? guides.Values.FirstOrDefault(guide => guide.Boss == episode.Boss)?.StageGuide : null,
            PartyAdvice = plan.Advice,
            AdvisedHeroId = plan.AdvisedHero?.id ?? 0,
            DialogsPerWave = Tell(plan, maps.GetValueOrDefault(episode.MapOf(stage))?.Waves.Count ?? 0),
            EnemyDefinitions = Each(difficulty => forces.Define(difficulty, tuning.OffsetAt(difficulty))),
            BlitzDefinitions = Each(difficulty => new BlitzGoalConfig(tuning.BlitzTurnsAt(difficulty), [new(RewardType.diamond, BLITZ_DIAMONDS)])),
            PerDifficultyRewardsConfiguration = Each(difficulty => new StageDrops(episode, stage, difficulty).Configuration),
        };
    }

    static BattleMapDialogsData[] Tell(EpisodeStageConfig plan, int waves) =>
    [
        .. Enumerable.Range(1, waves).Select(wave => new BattleMapDialogsData
        {
            startDialog = wave == 1 ? plan.Story : wave == waves ? plan.Showdown : [],
            cast = wave == 1 ? [.. plan.Cast.Select(hero => hero.id)] : [],
            isCastAlone = wave == 1 && plan.IsCastAlone,
            endDialog = wave == waves ? plan.Ending : [],
        }),
    ];

    static PerDifficultyData<T> Each<T>(Func<SagaDifficulty, T> make) => SagaDifficultyExtensions.SortedDifficulties.Each(make);
}
