using Engine.Building;
using Game.Completion.Results;

namespace Game.MultiBattles;

/// In a series the countdown takes the place of the result's buttons.
sealed class MultiBattleResultAddition : IResultAddition
{
    public void AddTo(CompletionScreenView result)
    {
        var footer = new TemplateRef<MultiBattleFooterView>(MultiBattleFooterView.Build).Create(result.Page, isActive: false);
        var buttons = result.bottomActionsView.Object;
        result.Loaded += _ => buttons.SetActive(!footer.Begin());
        footer.Stopped += () => buttons.SetActive(true);
    }
}
