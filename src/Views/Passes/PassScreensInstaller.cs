using Game.GetMore;
using Game.Home;
using Game.Installers;
using Infrastructure.Wiring;

namespace Game.Passes;

sealed class PassScreensInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<PassesUIController>();
        services.BindAll<BattlePassUIController>();
        services.BindAll<BattlePassCollectRewardDialogUIController>();
        services.Bind<PassOfferPresenter>();
        services.Bind<IGetMoreSource, PassesGetMoreSource>();
        services.Bind<IHomeHudPart, BattlePassBubbleView.Part>();
    }
}
