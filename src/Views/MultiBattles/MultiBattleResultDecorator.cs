using Engine.Building;
using Game.Completion.Results;
using Game.Stages;

namespace Game.MultiBattles;

/// Replaces the buttons of a battle's result by the countdown during a series. After the last battle, there is no celebration below the summary.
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
