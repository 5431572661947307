using Game.Rewards.Chances;
using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.Rewards.Chests;

public interface IChanceRewardPreviewPopupUIController
{
    /// For what is no chest, nothing opens.
    Task ShowWithChanceReward(ChanceReward? chanceReward);
}

public sealed class ChanceRewardPreviewPopupUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<ChanceRewardPreviewPopupView, ChanceReward>(deps), IChanceRewardPreviewPopupUIController, IRoute<ShowChanceRewardDialogSignal>
{
    public override string SceneName => ChanceRewardPreviewScene.Name;

    public Task Open(ShowChanceRewardDialogSignal signal) => ShowWithChanceReward(signal.Reward);
    public Task ShowWithChanceReward(ChanceReward? chanceReward) => chanceReward is null ? Task.CompletedTask : Show(chanceReward);
}
