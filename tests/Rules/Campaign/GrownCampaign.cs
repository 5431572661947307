/*
 * Brings a household's campaign to the point named by `pace.Campaign`, by reporting each stage up
 * to there to the saga manager as completed.
 */
using Game.Campaign;
using Tests.Players;

namespace Tests.Campaign;

/// All stages up to that of the day are won with three stars, and every fifth with two.
sealed class GrownCampaign : IGrownShare
{
    public void Grow(Household home, Pace pace)
    {
        var (saga, progress) = (home.Get<ISagaProgressManager>(), home.Get<IGameProgressManager>());
        // Tuples compare from left to right. For (Hard, 2, 3) the difficulties before Hard count
        // in full, and of Hard the stages up to the third of episode 2.
        var won = from difficulty in SagaDifficultyExtensions.SortedDifficulties
                  from stage in home.AllStages
                  where (difficulty, stage.episodeNumber, stage.stageNumber).CompareTo(pace.Campaign) <= 0
                  select (stage, difficulty);
        foreach (var (stage, difficulty) in won)
        {
            saga.HandleStageCompletion(EpisodeType.Story, stage.stageId, difficulty, stage.stageNumber % 5 == 0 ? StageStars.TwoStars : StageStars.ThreeStars,
                rewardedHeroIds: null, progress.GetStarsCollectionData(difficulty), new(turnsTaken: 12, timeTaken: 108_000));
            saga.GetSagaProgressData(difficulty).DidVisitDifficulty = true;
        }
    }
}
