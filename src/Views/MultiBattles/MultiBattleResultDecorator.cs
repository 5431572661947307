using Engine.Building;
using Game.Completion.Results;
using Game.Stages;

namespace Game.MultiBattles;

/// During a series of battles, replaces the buttons of a battle's result by the countdown to the next battle. After the last one, the heroes on the result
/// screen don't celebrate, since the summary of the series covers them.
sealed class MultiBattleResultDecorator(IMultiBattleManager multiBattles) : IResultScreenAddition
{
    public void AddTo(CompletionScreenView result)
    {
        var footer = new TemplateInstantiator<MultiBattleFooterView>(MultiBattleFooterView.Build).Create(result.Page, isActive: false);
        result.Loaded += _ =>
        {
            if (multiBattles is { IsMultiBattleRunning: false, HasSummaryDataToShow: true }) result.ShouldCelebrate = false;
            ShowButtons(!footer.Begin());
        };
        footer.Stopped += () => ShowButtons(true);

        void ShowButtons(bool isShown)
        {
            result.bottomActionsView.MainRow.SetActive(isShown);
            result.bottomActionsView.ToolRow.SetActive(isShown);
        }
    }
}
