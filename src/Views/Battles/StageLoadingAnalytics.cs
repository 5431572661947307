using Game.Battles.Flow;
using Game.Stages;

namespace Game.Battles;

/// A stage is loaded when its first wave stands on the board.
sealed class StageLoadingAnalytics(BattleInfo info, IBattleStageAnalyticsManager analytics) : IBattleListener
{
    public ValueTask OnWaveDialog(int wave, bool isStart, CancellationToken cancellationToken)
    {
        if (wave == 0 && isStart) analytics.ReportStageLoadingEnd(info);
        return default;
    }
}
