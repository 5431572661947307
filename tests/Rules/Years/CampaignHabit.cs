using Game.Battles;
using Game.Campaign;
using Game.Campaign.Episodes;
using Game.Campaign.Locating;
using Game.Players.Energy;
using Game.Stages;

namespace Tests.Years;

/// Goes on as far as the party can, then wins what it can win.
sealed class CampaignHabit : Habit
{
    const int MostDefeats = 2;

    public override int Order => 60;

    public override void Visit(Lord lord)
    {
        var (defeats, wins, goal) = (0, 0, lord.WinsPerVisit);
        while (wins < goal)
        {
            if (lord.Get<IStageLocator>().GetFirstUnlockedAndUncompletedStageId(true) is not { } next) return;
            var isNew = defeats < MostDefeats;
            var battle = Fight(lord, isNew ? next.stageId : StageBefore(lord, next), isNew ? next.difficulty : DifficultyBefore(lord, next));
            if (battle == null) return;
            if (battle.result == BattleInfoResult.Victory) wins++;
            else if (!isNew) return;
            else defeats++;
        }
    }

    static BattleInfo? Fight(Lord lord, string stageId, SagaDifficulty difficulty)
    {
        var stage = lord.Get<IEpisodeMapLookupService>().GetDescriptorByStageId(stageId)!;
        return lord.Fight(new(stage.stageObject!, difficulty)
        {
            battleConfigKey = PlayerPartyKeyProvider.CAMPAIGN_PARTY_KEY,
            partyKeyPrefix = PlayerPartyKeyProvider.ConstructPartyKeyForCampaign(stage.episodeNumber, difficulty),
            didCompleteBefore = lord.Get<ISagaProgressManager>().DidCompleteStage(stageId, difficulty),
        });
    }

    static SagaDifficulty DifficultyBefore(Lord lord, StageLocatorResult next) => next is { episodeNumber: 1, stageNumber: 1 } && next.difficulty.Previous() is { } easier ? easier : next.difficulty;

    static string StageBefore(Lord lord, StageLocatorResult next)
    {
        var stages = lord.Get<IEpisodeMapLookupService>();
        return next.stageNumber > 1 ? stages.GetStageInEpisode(next.stageNumber - 1, next.episodeNumber, EpisodeType.Story)!.stageId
            : next.episodeNumber > 1 ? stages.GetLastStageInEpisode(EpisodeType.Story, next.episodeNumber - 1)!.stageId
            : next.difficulty == SagaDifficulty.Normal ? next.stageId
            : stages.GetLastStageInEpisode(EpisodeType.Story, stages.MaxEpisodeNumber)!.stageId;
    }
}
