/*
 * Shows the profile that a view model describes. It first has the view model see to its full
 * details, then passes it on as the screen's state, since the payload is empty.
 */
using Game.Screens.Controllers;
using Infrastructure.Waiting;

namespace Game.Profiles.Others;

public sealed class ArenaPlayerProfileUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<ArenaPlayerProfileView, VoidPayload>(deps, ArenaPlayerProfileScene.Name), IArenaPlayerProfileUIController
{
    public void Show(IArenaPlayerProfileViewModel viewModel, string source, Func<string?>? reportMailBottomData)
    {
        viewModel.EnsureFullDetailsLoaded();
        Show(default, state: new ArenaPlayerProfileView.State(viewModel, source, reportMailBottomData)).Forget();
    }
}
