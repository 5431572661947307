/*
 * Describes a campaign battle as named parameters for analytics, taking the stage's place from the
 * episode map and the rest from the battle or the saved progress.
 */
using Game.Battles;
using Game.Campaign.Episodes;
using Game.Characters;
using Game.Rewards.Items;
using Game.Stages;
using Infrastructure.Formatting;
using Infrastructure.Logging;

namespace Game.Campaign;

sealed class CampaignStageDataAnalyticsExtractor(IEpisodeMapLookupService stages, IGameProgressManager progress) : IBattleInfoAnalyticsExtractor
{
    public StageType StageType => StageType.CampaignBattleStage;

    public string GetAnalyticsPrefix(IStageData stageData) => "CampaignBattle";

    public IEnumerable<(string Key, object? Value)> ParamsForStage(BattleInfo battleInfo)
    {
        var id = battleInfo.StageData!.StageID;
        // The introduction is checked first, so its stage is never looked up. A stage without a
        // descriptor is reported by its ID, with a null episode.
        var (stage, episode) = battleInfo.IsIntroBattle ? ("Intro", "Intro")
            : stages.GetDescriptorByStageId(id) is { } descriptor ? (CampaignAnalytics.StageName(descriptor), CampaignAnalytics.EpisodeName(descriptor))
            : (Unplaced(id), null);
        // Until the battle has a result, the stars are those of the saved progress. Afterwards
        // they are the ones stored in the battle.
        var stars = battleInfo.result == BattleInfoResult.NotSet
            ? progress.GetOrCreateStageProgress(id, battleInfo.difficulty).stageStars : battleInfo.stageStars;
        // BlitzVictory stays null as long as the battle itself has no stars, which keeps "not
        // known" apart from false.
        return
        [
            ("RewardsBooster", battleInfo.boosterAtStart.Multiplier()),
            ("Stage", stage),
            ("Episode?", episode),
            ("Difficulty", $"{battleInfo.difficulty}"),
            ("BossStage", battleInfo.enemyCharactersPerWave.Any(wave => wave.Any(enemy => enemy.Type == CharacterTypes.CharacterTypeBoss))),
            ("Stars?", stars?.ActualValue()),
            ("BlitzVictory?", battleInfo.stageStars is { } won ? won == StageStars.BlitzStars : null),
        ];
    }

    static string Unplaced(string id)
    {
        VududuzLogger.LogWarning($"No stage descriptor found for stage id: {id}");
        return $"ID {id.PutSpacesBeforeCapitalLetters(preserveAcronyms: true)}";
    }
}
