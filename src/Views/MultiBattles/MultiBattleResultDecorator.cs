using Engine.Building;
using Game.Completion.Results;
using Game.Stages;

namespace Game.MultiBattles;

/// In a series the countdown takes the place of the result's buttons. After its last battle nobody cheers under the sum.
sealed class MultiBattleResultDecorator(IMultiBattleManager series) : IResultScreenAddition
{
    public void AddTo(CompletionScreenView result)
    {
        var footer = new TemplateInstantiator<MultiBattleFooterView>(MultiBattleFooterView.Build).Create(result.Page, isActive: false);
        result.Loaded += _ =>
        {
            if (series is { IsMultiBattleRunning: false, HasSummaryDataToShow: true }) result.ShouldCelebrate = false;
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
