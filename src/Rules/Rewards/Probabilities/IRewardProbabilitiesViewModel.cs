namespace Game.Rewards.Probabilities;

/// The table with the chances of random rewards, for example from a chest. Contains one cell for each reward that is drawn, with one row per possible result.
public interface IRewardProbabilitiesViewModel
{
    string Title { get; }
    IReadOnlyList<IReadOnlyList<ChanceStatsCellViewModel>> ItemViewModels { get; }
}
