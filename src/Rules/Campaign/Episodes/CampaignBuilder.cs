/*
 * Turns the episode rows into a list of episodes and a dictionary of stages by id. The public
 * Build walks through the rows by episode number and calls the private Build for each stage, which
 * takes enemies from StageEnemiesBuilder and rewards from StageDrops. Problems in the content
 * don't stop the work: they are added to the mistakes collection passed in, which the caller has
 * to read after building.
 */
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
    /// <summary>
    /// The same on each difficulty; only the number of turns varies.
    /// </summary>
    const int BLITZ_DIAMONDS = 5;

    public EpisodeIndices Build(IReadOnlyList<EpisodeConfig> configs)
    {
        // Filled by episode, then by stage. CampaignValidator compares neighbouring stages in this
        // order.
        var stages = new Dictionary<string, CampaignStageData>();
        var episodes = new List<EpisodeData>();
        foreach (var config in configs.OrderBy(config => config.Episode))
        {
            // The lists per difficulty have one entry for each stage title, with stage 1 at index
            // 0. Stages without artifacts keep their entry, as StageDrops then gives a
            // RandomArtifact with zeros, so positions still match stage numbers.
            var episode = new EpisodeData
            {
                episodeName = config.Name,
                episodeNumber = config.Episode,
                stagesAmount = config.Stages.Count,
                backgroundMusicRef = config.Music,
                episodeArtifactSet = config.Set?.Name,
                artifactDataPerDifficulty = Each<IReadOnlyList<StageArtifactData>?>(difficulty =>
                    [.. Enumerable.Range(1, config.Stages.Count).Select(stage => new StageDrops(config, stage, difficulty).Artifact)]),
                characterRewardsPerDifficulty = Each<IReadOnlyList<StageCharacterRewards>?>(difficulty =>
                    [.. Enumerable.Range(1, config.Stages.Count).Select(stage => new StageDrops(config, stage, difficulty).CharacterRewards)]),
                PerDifficultyBlitzCompletionReward =
                    Each(difficulty => (PlayerReward?)PlayerReward.PlayerChanceBoxReward(ChanceRewardType.BlitzChest, 1 + (int)difficulty)),
            };
            episodes.Add(episode);
            // If two rows share an episode number, the first keeps its stages, and each clashing
            // stage adds a message. The stage is built before TryAdd, so unknown enemies in the
            // second row are reported as well.
            for (var stage = 1; stage <= episode.stagesAmount; stage++)
                if (!stages.TryAdd(episode.GetStageAddress(stage), Build(config, episode.GetStageAddress(stage), stage)))
                    mistakes.Add($"campaign/campaign.json: there are two episodes {config.Episode}");
        }
        return new(episodes, stages);
    }

    CampaignStageData Build(EpisodeConfig episode, string id, int stage)
    {
        var config = episode.PlanOf(stage);
        // This short form, such as "3-7", is the key of the tunings and the analytics title, while
        // the id is the key of the stage.
        var name = $"{episode.Episode}-{stage}";
        var enemiesBuilder = new StageEnemiesBuilder(episode, stage, characters, maps);
        var tuning = tunings.GetValueOrDefault(name, StageTuning.None);
        // Unknown names add no enemies to a wave, so the stage can still be built after the
        // message.
        foreach (var who in enemiesBuilder.UnknownNames)
            mistakes.Add($"campaign/campaign.json: episode {episode.Episode}, stage {stage}: nobody is called \"{who}\"");
        // An id of 0 means that there is no recruit or advised hero. HasBoss switches both the
        // music and the guide, which stays null if no guide has this boss. An unknown map counts
        // as 0 waves and gives no dialogs.
        return new()
        {
            StageID = id,
            title = episode.Stages[stage - 1],
            AnalyticsTitle = name,
            BattleScenery = episode.Backdrop ?? episode.Faction.ToBattleScenery(),
            SceneryName = episode.SceneryOf(stage),
            battleMapTemplateRef = episode.MapOf(stage),
            areDragonsSupported = true,
            BackgroundMusicClipReferences = enemiesBuilder.HasBoss ? BaseStageData.BossMusic : episode.BattleMusic,
            RecruitCharacterId = config.Recruit?.id ?? 0,
            StageGuide = enemiesBuilder.HasBoss ? guides.Values.FirstOrDefault(guide => guide.Boss == episode.Boss)?.StageGuide : null,
            PartyAdvice = config.Advice,
            AdvisedHeroId = config.AdvisedHero?.id ?? 0,
            DialogsPerWave = CreateDialogs(config, maps.GetValueOrDefault(episode.MapOf(stage))?.Waves.Count ?? 0),
            EnemyDefinitions = Each(difficulty => enemiesBuilder.Define(difficulty, tuning.OffsetAt(difficulty))),
            BlitzDefinitions = Each(difficulty => new BlitzGoalConfig(tuning.BlitzTurnsAt(difficulty), [new(RewardType.diamond, BLITZ_DIAMONDS)])),
            PerDifficultyRewardsConfiguration = Each(difficulty => new StageDrops(episode, stage, difficulty).Configuration),
        };
    }

    /// <summary>
    /// Makes one entry for each wave of the map. With three waves, the first gets the story and its
    /// cast, the second nothing, the third the showdown and the ending. With a single wave, the
    /// story takes the place of the showdown, and the ending follows in the same entry.
    /// </summary>
    static BattleMapDialogsData[] CreateDialogs(EpisodeStageConfig config, int waves) =>
    [
        .. Enumerable.Range(1, waves).Select(wave => new BattleMapDialogsData
        {
            startDialog = wave == 1 ? config.Story : wave == waves ? config.Showdown : [],
            cast = wave == 1 ? [.. config.Cast.Select(hero => hero.id)] : [],
            isCastAlone = wave == 1 && config.IsCastAlone,
            endDialog = wave == waves ? config.Ending : [],
        }),
    ];

    static PerDifficultyData<T> Each<T>(Func<SagaDifficulty, T> make) => SagaDifficultyExtensions.SortedDifficulties.Each(make);
}
