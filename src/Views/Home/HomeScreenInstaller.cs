/*
 * Binds the notification helper and the view model that MainBattleButtonView has injected, plus
 * the view model for character stories.
 */
using Game.Installers;
using Game.Widgets.Stories;
using Infrastructure.Wiring;

namespace Game.Home;

sealed class HomeScreenInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<MainScreenNotificationHelper>();
        services.Bind<MainBattleButtonViewModel>();
        services.Bind<CharacterStoryDialogViewModel>();
    }
}
