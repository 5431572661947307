/*
 * Registers the controllers of the container preview and of the probabilities dialog that it can
 * open.
 */
using Game.Rewards.Chests;
using Game.Rewards.Probabilities;
using Infrastructure.Wiring;

namespace Game.Rewards;

sealed class RewardDialogsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<RewardsProbabilitiesDialogUIController>();
        services.BindAll<ChanceRewardPreviewPopupUIController>();
    }
}
