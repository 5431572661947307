/*
 * Scores artifact upgrades by the level reached and the artifact's rank. PointsOf passes both to
 * CalculatePoints, which finds the item for that level in info and reads its list by rank, counted
 * from 1. Explain makes a help section from each item that has rows to show.
 */
using Game.Missions;
using Game.QuickGo;
using Game.Wording;
using Infrastructure.Logging;

namespace Game.LiveEvents.Points;

public sealed record UpgradeArtifactsEventRulesItem(int level, IReadOnlyList<int>? pointsByRank);

[LiveEventKind(MissionType.UpgradeArtitactEventAndPeriodic, "upgrade_artifacts_event", GoOptionType.ShowHeroes, ReportName = "Upgrade")]
public sealed class UpgradeArtifactLiveEventRules : LiveEventRules, IScoringRules<ArtifactUpgradeData>
{
    public IReadOnlyList<UpgradeArtifactsEventRulesItem>? info { get; init; }

    /// <summary>
    /// All is true for an empty list, so the count must be checked as well.
    /// </summary>
    public override bool IsComplete => info is { Count: > 0 } && info.All(step => step.pointsByRank.CoversAllRanks());

    public int PointsOf(ArtifactUpgradeData artifact, LiveEvent liveEvent) => CalculatePoints(liveEvent.Id, artifact.Level, artifact.Rank);

    /// The points that a live event gives for upgrading an artifact of this rank to this level. Only some levels give points.
    public int CalculatePoints(string eventId, int level, int rank)
    {
        if (level < 0 || rank < 1 || info is null)
        {
            VududuzLogger.LogReportedErrorOnce(
                $"UpgradeArtifactsEventRules: CalculatePoints: rank or level is less than 0 or info is null, check event {eventId}",
                $"UpgradeArtifactLiveEventRules_{eventId}");
            return 0;
        }
        foreach (var item in info)
            if (item.level == level) return item.pointsByRank.At(rank, $"UpgradeArtifactsEventRules: CalculatePoints, got {rank - 1} check `{eventId}`");
        // A level without an item is a normal case and isn't logged, unlike a list that is too
        // short for the rank.
        return 0;
    }

    /// <summary>
    /// With hidesBeforeZero, points of 0, 0, 5, 5, 0, 10 show only rank 6, because the range 3 - 4
    /// is followed by 0.
    /// </summary>
    protected override IEnumerable<RulesHelpSectionData> Explain() => (info ?? []).SelectMany(item =>
        Section(GameConsts.LiveEvents.UpgradeToLevel(item.level),
            RulesUtils.CreateAggregatedRows(item.pointsByRank ?? [], iconIndex: 0, hidesBeforeZero: true)));
}
