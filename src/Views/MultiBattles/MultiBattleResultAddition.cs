/*
 * Puts the countdown footer on the page of a battle's result and lets it trade places with the
 * buttons there. The footer is created inactive; on Loaded, Begin tells whether the series goes
 * on, and the buttons appear only if it doesn't, or once Stopped is raised.
 */
using Engine.Building;
using Game.Completion.Results;

namespace Game.MultiBattles;

/// In a series the countdown takes the place of the result's buttons.
sealed class MultiBattleResultAddition : IResultAddition
{
    public void AddTo(CompletionScreenView result)
    {
        var footer = new TemplateRef<MultiBattleFooterView>(MultiBattleFooterView.Build).Create(result.Page, isActive: false);
        result.Loaded += _ => ShowButtons(!footer.Begin());
        footer.Stopped += () => ShowButtons(true);

        void ShowButtons(bool isShown)
        {
            result.bottomActionsView.MainRow.SetActive(isShown);
            result.bottomActionsView.ToolRow.SetActive(isShown);
        }
    }
}
