/*
 * Lets callers show a dialog for an already built table of drop chances.
 */
namespace Game.Rewards.Probabilities;

public interface IRewardsProbabilitiesDialogUIController
{
    void ShowWithViewModel(IRewardProbabilitiesViewModel viewModel);
}
