using Game.Rewards.Chances;
using Game.Rewards.Progressive;
using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.Rewards.Chests;

public interface IChanceRewardPreviewPopupUIController
{
    /// Shows the possible content of a chest. Does nothing for null.
    Task ShowWithChanceReward(ChanceReward? chanceReward);
}

/// Shows the possible content of a progressive reward: a container that gives its rewards in a fixed order, so that the player gets all of them over time.
/// AmountRange is the number of pieces that he gets at once.
public sealed record ShowProgressiveRewardDialogSignal(int Id, IntRange? AmountRange = null);

public sealed class ChanceRewardPreviewPopupUIController(UIControllerInjectedDependencies deps, IProgressiveRewardsManager containers)
    : AbstractUIController<ChanceRewardPreviewPopupView, RewardContainerInfo>(deps, ChanceRewardPreviewScene.Name), IChanceRewardPreviewPopupUIController,
        IRoute<ShowChanceRewardDialogSignal>,
        IRoute<ShowProgressiveRewardDialogSignal>
{
    public Task Open(ShowChanceRewardDialogSignal signal) => ShowWithChanceReward(signal.Reward);
    public Task ShowWithChanceReward(ChanceReward? chanceReward) => chanceReward is null ? Task.CompletedTask : Show(RewardContainerInfo.Of(chanceReward));

    public bool Serves(ShowProgressiveRewardDialogSignal signal) => containers.GetRewardDefinition(signal.Id) is not null;
    public Task Open(ShowProgressiveRewardDialogSignal signal)
        => Show(RewardContainerInfo.Of(containers.GetRewardDefinition(signal.Id)!, signal.AmountRange));
}
