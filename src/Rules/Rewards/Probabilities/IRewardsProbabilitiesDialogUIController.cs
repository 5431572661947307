public interface IRewardsProbabilitiesDialogUIController
{
    void ShowWithViewModel(IRewardProbabilitiesViewModel viewModel);
}
