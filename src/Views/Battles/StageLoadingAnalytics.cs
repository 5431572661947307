using Game.Battles.Flow;
using Game.Stages;

namespace Game.Battles;

/// Reports the end of loading when the first wave appears.
sealed class StageLoadingAnalytics(BattleInfo info, IBattleStageAnalyticsManager analytics) : IBattleListener
{
    public ValueTask OnWaveDialog(int wave, bool isStart, CancellationToken cancellationToken)
    {
        if (wave == 0 && isStart) analytics.ReportStageLoadingEnd(info);
        return default;
    }
}
