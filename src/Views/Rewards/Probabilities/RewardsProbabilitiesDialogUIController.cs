/*
 * Opens the probabilities dialog for a view model. The task isn't awaited, so a plain click
 * handler can call it.
 */
using Game.Screens.Controllers;
using Infrastructure.Waiting;

namespace Game.Rewards.Probabilities;

public sealed class RewardsProbabilitiesDialogUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<RewardProbabilitiesView, IRewardProbabilitiesViewModel>(deps, RewardsProbabilitiesDialogScene.Name),
        IRewardsProbabilitiesDialogUIController
{
    public void ShowWithViewModel(IRewardProbabilitiesViewModel viewModel) => Show(viewModel).Forget();
}
