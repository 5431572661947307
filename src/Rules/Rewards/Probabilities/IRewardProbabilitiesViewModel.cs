namespace Game.Rewards.Probabilities;

/// The table of drop chances: one cell per draw, each with one row per possible result.
public interface IRewardProbabilitiesViewModel
{
    string Title { get; }
    IReadOnlyList<IReadOnlyList<ChanceStatsCellViewModel>> ItemViewModels { get; }
}
