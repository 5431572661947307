using Game.Battles;
using Game.Campaign;
using Game.Campaign.Episodes;
using Game.Campaign.Locating;
using Game.Missions;
using Game.Missions.Kinds;

namespace Tests.Years;

/// Wins new stages on auto as long as possible, tries a hard one once by hand, and then repeats stages that it can win. On easier ones, weaker heroes take part
/// to gain levels.
sealed class CampaignHabit : Habit
{
    const int MostDefeats = 2;

    public override int Order => 60;

    public override void Visit(Lord lord)
    {
        var (defeats, wins, goal, ease, hasPlayed) = (0, 0, WinsPerVisit(lord), lord.Locals.Count > 0 ? 1 : 0, false);
        while (wins < goal)
        {
            Lessons.Attend(lord);
            if (lord.Get<IStageLocator>().GetFirstUnlockedAndUncompletedStageId(true) is not { } next) return;
            // A battle by hand takes minutes, so there is time for only one per visit.
            var isByHand = defeats == MostDefeats && !hasPlayed;
            var isNew = defeats < MostDefeats || isByHand;
            var (stageId, difficulty) = isNew ? (next.stageId, next.difficulty) : StageWithPieceOfPath(lord) ?? StageWithStarsLeft(lord) ?? (StageBefore(lord, next), DifficultyBefore(lord, next, ease));
            var battle = Fight(lord, stageId, difficulty, isByHand);
            if (battle == null && lord.TryRefill()) continue;
            if (battle == null) return;
            hasPlayed |= isByHand;
            if (battle.result == BattleInfoResult.Victory)
            {
                wins++;
                if (isByHand) defeats--;                          // continues with the next stage
            }
            else if (isNew) defeats++;
            else if (++ease > MostDefeats) return;
        }
    }

    /// Half of the victories are in dungeons, once they are unlocked.
    static int WinsPerVisit(Lord lord) => lord.IsOpen(UnlockItemType.Rovuvode) ? lord.WinsPerVisit - lord.WinsPerVisit / 2 : lord.WinsPerVisit;

    public static BattleInfo? Fight(Lord lord, string stageId, SagaDifficulty difficulty, bool isByHand = false)
    {
        var (stage, isWon) = (lord.Get<IEpisodeMapLookupService>().GetDescriptorByStageId(stageId)!, lord.Get<ISagaProgressManager>().DidCompleteStage(stageId, difficulty));
        return lord.Fight(new(stage.stageObject!, difficulty)
        {
            battleConfigKey = PlayerPartyKeyProvider.CAMPAIGN_PARTY_KEY,
            partyKeyPrefix = PlayerPartyKeyProvider.ConstructPartyKeyForCampaign(stage.episodeNumber, difficulty),
            didCompleteBefore = isWon,
        }, isWon ? lord.Teachers : lord.Strongest, isByHand);
    }

    /// The stage with an artifact that the current quest of the Path asks for.
    static (string, SagaDifficulty)? StageWithPieceOfPath(Lord lord) => lord.Get<IPlayerSideQuestManager>().GetActiveProgressionMission(SideQuestType.ProgressionTemplate) switch
    {
        CountMissionWinArtifactsSetFromStage set => (set.stageId, set.difficulty),
        CountMissionWinArtifactSetWithPrimaryStatFromStage piece => (piece.stageId, SagaDifficulty.Normal),
        _ => null,
    };

    /// One of the first stages that were won without all stars. Every other battle is for gold and experience instead.
    static (string, SagaDifficulty)? StageWithStarsLeft(Lord lord)
    {
        if (lord.Battles % 2 == 0 || !lord.IsOpen(UnlockItemType.BlitzCompletion)) return null;
        var slow = SagaDifficultyExtensions.SortedDifficulties.SelectMany(difficulty => lord.Data.GetSagaProgressData(difficulty).stageProgresses
            .Where(stage => stage.DidComplete && stage.stageStars != StageStars.BlitzStars).Select(stage => (stage.StageID!, difficulty))).Take(6).ToList();
        return slow.Count > 0 ? slow[lord.Battles / 2 % slow.Count] : null;
    }

    /// A difficulty that is this much below the last one that was won.
    static SagaDifficulty DifficultyBefore(Lord lord, StageLocatorResult next, int ease) =>
        (SagaDifficulty)Math.Max(0, (int)(next is { episodeNumber: 1, stageNumber: 1 } && next.difficulty.Previous() is { } easier ? easier : next.difficulty) - ease);

    static string StageBefore(Lord lord, StageLocatorResult next)
    {
        var stages = lord.Get<IEpisodeMapLookupService>();
        return next.stageNumber > 1 ? stages.GetStageInEpisode(next.stageNumber - 1, next.episodeNumber, EpisodeType.Story)!.stageId
            : next.episodeNumber > 1 ? stages.GetLastStageInEpisode(EpisodeType.Story, next.episodeNumber - 1)!.stageId
            : next.difficulty == SagaDifficulty.Normal ? next.stageId
            : stages.GetLastStageInEpisode(EpisodeType.Story, stages.MaxEpisodeNumber)!.stageId;
    }
}
