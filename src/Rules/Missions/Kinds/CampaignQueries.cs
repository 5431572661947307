/*
 * Campaign missions whose progress is looked up rather than added up from events. Each
 * QueryCondition asks a progress manager for the stored state on every call and turns it into one
 * number, so the missions keep no running count of their own. The dto fields that select the
 * stages or the difficulty also go into SubdivisionId and NameValues. Two classes own a list that
 * serves only as a buffer for GetEpisodeProgresses.
 */
using Game.Campaign;
using Game.Campaign.Episodes;
using Game.Missions.Templates;
using Game.Wording;
using Infrastructure.Localization;

namespace Game.Missions.Kinds;

public sealed class QueryMissionClearStage(MissionDto definition, IGameProgressManager progress, IEpisodeMapLookupService stages)
    : Mission(definition), IQueryMission
{
    /// <summary>
    /// A missing stage id becomes an empty string, so the lookups below never receive null.
    /// </summary>
    public string StageId => dto.stageId ?? "";
    public SagaDifficulty Difficulty => dto.difficulty;

    /// The stage's episode. 0 if the stage is unknown.
    public int Episode => stages.GetDescriptorByStageId(StageId)?.episodeNumber ?? 0;

    public override string SubdivisionId => field ??= $"{StageId}-{Difficulty}";

    protected override IEnumerable<PlaceholderValue> NameValues
        => [("amount", StageIdFormatter.ShortIdOf(StageId, numbersOnly: true)), ("1", Difficulty.Translate())];

    /// <summary>
    /// Returns the plain number of completions without limiting it to the target.
    /// </summary>
    public int QueryCondition() => progress.GetOrCreateStageProgress(StageId, Difficulty).CompletionCount;
}

public sealed class QueryMissionEarn3StarsInAllStages(MissionDto definition, ISagaProgressManager progress) : Mission(definition), IQueryMission
{
    readonly List<ImmutableStageProgress> stages = [];

    public int Episode => dto.episode;
    public SagaDifficulty Difficulty => dto.difficulty;

    public override string SubdivisionId => field ??= $"{Episode}-{Difficulty}";

    protected override IEnumerable<PlaceholderValue> NameValues => [("amount", Episode), ("1", Difficulty.Translate())];

    public int QueryCondition()
    {
        progress.GetEpisodeProgresses(Episode, Difficulty, stages);
        // Blitz stars are a separate enum value, so they must be named here for a blitzed stage to
        // count as a three-star stage.
        return stages.Count(stage => stage.stageStars is StageStars.ThreeStars or StageStars.BlitzStars);
    }
}

public sealed class QueryMissionEarnBlitzStageVictories(MissionDto definition, IEpisodeIndices campaign, ISagaProgressManager progress)
    : Mission(definition), IQueryMission
{
    readonly List<ImmutableStageProgress> stages = [];

    public SagaDifficulty Difficulty => dto.difficulty;

    public override string SubdivisionId => $"{Difficulty}";

    protected override IEnumerable<PlaceholderValue> NameValues => [("amount", FirstTarget), ("1", Difficulty.Translate())];

    public int QueryCondition()
    {
        var blitzCount = 0;
        foreach (var episode in campaign.Indices)
        {
            // The list is reused for each episode. The sum is only right if this call replaces the
            // previous episode's entries, because all entries in the list are counted right after
            // it.
            progress.GetEpisodeProgresses(episode.episodeNumber, Difficulty, stages);
            blitzCount += stages.Count(stage => stage.stageStars == StageStars.BlitzStars);
        }
        return blitzCount;
    }
}

public sealed class QueryMissionEarnStarsInCampaign(MissionDto definition, IGameProgressManager progress) : Mission(definition), IQueryMission
{
    public SagaDifficulty Difficulty => dto.difficulty;

    public override string SubdivisionId => $"{Difficulty}";

    protected override IEnumerable<PlaceholderValue> NameValues => [.. base.NameValues, ("1", Difficulty.Translate())];

    /// <summary>
    /// Limited to the target: with a target of 50 and 63 collected stars, the result is 50.
    /// </summary>
    public int QueryCondition() => Math.Min(FirstTarget, progress.GetStarsCollectionData(Difficulty).starsCollected);
}
