using Engine;
using Game.Screens.Controllers;
using Game.Stages;

namespace Game.MultiBattles;

public sealed class MultiBattleSummaryUIController(UIControllerInjectedDependencies deps, IMultiBattleManager multiBattles, FrameLoop loop)
    : AbstractUIController<MultiBattleSummaryView, SummaryData>(deps, MultiBattleSummaryScene.Name)
{
    protected override bool UnloadOnClose => true;

    /// Shows the summary of a series of battles, once after its end.
    public async Task ShowIfDue()
    {
        if (multiBattles.IsMultiBattleRunning || !multiBattles.HasSummaryDataToShow) return;
        var summary = multiBattles.SummaryDisplayData;
        multiBattles.ResetData();
        await loop.Next();                                        // waits until other screens have finished opening or closing
        await Show(summary);
    }
}
