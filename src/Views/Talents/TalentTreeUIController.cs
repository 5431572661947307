/*
 * Connects the talent tree's scene to its view and state, using the shared controller's logic.
 */
using Game.Screens.Controllers;

namespace Game.Talents;

public sealed class TalentTreeUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<TalentTreeView, TalentTreeViewState>(deps, TalentTreeScene.Name)
{
    protected override bool ShouldUnloadOnlyWhenGoingToBackground => true;
}
