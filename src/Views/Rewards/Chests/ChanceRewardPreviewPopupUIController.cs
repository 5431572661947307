using Game.Rewards.Chances;
using Game.Rewards.Progressive;
using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.Rewards.Chests;

public interface IChanceRewardPreviewPopupUIController
{
    /// For what is no chest, nothing opens.
    Task ShowWithChanceReward(ChanceReward? chanceReward);
}

/// The player asks what a container holds that pays piece by piece, and perhaps how many pieces of it there are.
public sealed record ShowProgressiveRewardDialogSignal(int Id, IntRange? AmountRange = null);

public sealed class ChanceRewardPreviewPopupUIController(UIControllerInjectedDependencies deps, IProgressiveRewardsManager containers)
    : AbstractUIController<ChanceRewardPreviewPopupView, RewardContainerPreview>(deps), IChanceRewardPreviewPopupUIController,
        IRoute<ShowChanceRewardDialogSignal>,
        IRoute<ShowProgressiveRewardDialogSignal>
{
    public override string SceneName => ChanceRewardPreviewScene.Name;

    public Task Open(ShowChanceRewardDialogSignal signal) => ShowWithChanceReward(signal.Reward);
    public Task ShowWithChanceReward(ChanceReward? chanceReward) => chanceReward is null ? Task.CompletedTask : Show(RewardContainerPreview.Of(chanceReward));

    public bool Serves(ShowProgressiveRewardDialogSignal signal) => containers.GetRewardDefinition(signal.Id) is not null;
    public Task Open(ShowProgressiveRewardDialogSignal signal)
        => Show(RewardContainerPreview.Of(containers.GetRewardDefinition(signal.Id)!, signal.AmountRange));
}
