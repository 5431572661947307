using Game.Battles.Flow;
using Game.Stages;

namespace Game.Battles;

/// Reports to analytics that a battle is loaded, when its first wave appears.
sealed class StageLoadingAnalytics(BattleInfo info, IBattleStageAnalyticsManager analytics) : IBattleListener
{
    public ValueTask OnWaveDialog(int wave, bool isStart, CancellationToken cancellationToken)
    {
        if (wave == 0 && isStart) analytics.ReportStageLoadingEnd(info);
        return default;
    }
}
