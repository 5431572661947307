using Game.Wording;
using Infrastructure.Logging;

namespace Game.LiveEvents.Points;

public sealed record UpgradeArtifactsEventRulesItem(int level, IReadOnlyList<int>? pointsByRank);

public sealed class UpgradeArtifactLiveEventRules : LiveEventRules
{
    public IReadOnlyList<UpgradeArtifactsEventRulesItem>? info { get; init; }

    /// Only some levels count.
    public int CalculatePoints(string eventId, int level, int rank)
    {
        if (level < 0 || rank < 1 || info is null)
        {
            VududuzLogger.LogReportedErrorOnce(
                $"UpgradeArtifactsEventRules: CalculatePoints: rank or level is less than 0 or info is null, check event {eventId}", $"UpgradeArtifactLiveEventRules_{eventId}");
            return 0;
        }
        foreach (var item in info)
            if (item.level == level) return item.pointsByRank.At(rank, $"UpgradeArtifactsEventRules: CalculatePoints, got {rank - 1} check `{eventId}`");
        return 0;
    }

    protected override IEnumerable<RulesHelpSectionData> Explain() => (info ?? []).SelectMany(item =>
        Section(GameConsts.LiveEvents.UpgradeToLevel(item.level), RulesUtils.CreateAggregatedRows(item.pointsByRank ?? [], iconIndex: 0, hidesBeforeZero: true)));
}
