using Engine;
using Game.Screens.Controllers;
using Game.Stages;

namespace Game.MultiBattles;

public sealed class MultiBattleSummaryUIController(UIControllerInjectedDependencies deps, IMultiBattleManager series, FrameLoop loop)
    : AbstractUIController<MultiBattleSummaryView, SummaryData>(deps)
{
    public override string SceneName => MultiBattleSummaryScene.Name;

    protected override bool UnloadOnClose => true;

    /// Shows the summary of a series of battles, once after its end.
    public async Task ShowIfDue()
    {
        if (series.IsMultiBattleRunning || !series.HasSummaryDataToShow) return;
        var sum = series.SummaryDisplayData;
        series.ResetData();
        await loop.Next();                                        // waits until other screens have finished opening or closing
        await Show(sum);
    }
}
