namespace Game.Rewards.Probabilities;

/// What chance may give: a cell for each draw, and in it a row for each thing.
public interface IRewardProbabilitiesViewModel
{
    string Title { get; }
    IReadOnlyList<IReadOnlyList<ChanceStatsCellViewModel>> ItemViewModels { get; }
}
