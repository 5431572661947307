using Engine;
using Game.Screens.Controllers;
using Game.Stages;

namespace Game.MultiBattles;

public sealed class MultiBattleSummaryUIController(UIControllerInjectedDependencies deps, IMultiBattleManager series, FrameLoop loop)
    : AbstractUIController<MultiBattleSummaryView, SummaryData>(deps)
{
    public override string SceneName => MultiBattleSummaryScene.Name;

    protected override bool UnloadOnClose => true;

    /// Once for each series that has ended.
    public async Task ShowIfDue()
    {
        if (series.IsMultiBattleRunning || !series.HasSummaryDataToShow) return;
        var sum = series.SummaryDisplayData;
        series.ResetData();
        await loop.Next();                                        // screens may be opening or closing right now
        await Show(sum);
    }
}
