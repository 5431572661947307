using Game.Installers;
using Infrastructure.Wiring;

namespace Game.Home;

sealed class HomeScreenInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<MainScreenNotificationHelper>();
        services.Bind<MainBattleButtonViewModel>();
    }
}
