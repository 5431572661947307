using Game.Battles;
using Game.Campaign;
using Game.Campaign.Episodes;

namespace Game.Bridge;

/// All stages of the campaign in one row, difficulty after difficulty.
public sealed class Road(IEpisodeMapLookupService stages, ISagaProgressManager progress)
{
    readonly List<Milestone> milestones =
    [
        .. from difficulty in Enum.GetValues<SagaDifficulty>()
           from episode in stages.GetAllStagesInGame().OrderBy(episode => episode.Key.Number)
           from stage in episode.Value
           select new Milestone(stage, difficulty),
    ];

    /// The first that isn't won; the last for those who have won them all.
    public Milestone Ahead => milestones.Find(milestone => !IsWon(milestone)) ?? milestones[^1];

    public bool IsWon(Milestone milestone) => progress.DidCompleteStage(milestone.Place.stageId, milestone.Difficulty);

    public Milestone? Before(Milestone milestone) => milestones.ElementAtOrDefault(milestones.IndexOf(milestone) - 1);

    public Milestone? Of(BattleInfo battle) => milestones.Find(milestone => milestone.Stage == battle.StageData && milestone.Difficulty == battle.difficulty);
}
