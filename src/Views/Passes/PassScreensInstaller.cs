/*
 * Registers the screens and services of the passes with the container. The passes screen opens
 * without data, so its signal is turned into an empty payload, while the collect dialog is handed
 * its own signal as payload.
 */
using Game.GetMore;
using Game.Home;
using Game.Installers;
using Game.Screens.Controllers;
using Infrastructure.Wiring;

namespace Game.Passes;

sealed class PassScreensInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.BindScreen<PassesScreenView, VoidPayload, ShowPassesScreenSignal>(PassesScene.Name, _ => default);
        services.BindAll<BattlePassUIController>();
        services.BindScreen<BattlePassCollectRewardDialogView, ShowBattlePassCollectRewardDialogSignal, ShowBattlePassCollectRewardDialogSignal>(
            BattlePassCollectRewardDialogScene.Name, signal => signal);
        services.Bind<PassOfferPresenter>();
        services.Bind<IGetMoreSource, PassesGetMoreSource>();
        services.Bind<IHomeHudPart, BattlePassBubbleView.Part>();
    }
}
