/*
 * Registers the fusion screen's controller, view model and confirmation dialogs, the last two
 * being injected into FusionScreenView.
 */
using Game.Installers;
using Infrastructure.Wiring;

namespace Game.Fusion;

sealed class FusionScreensInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<FusionScreenUIController>();
        services.Bind<FusionScreenViewModel>();
        services.Bind<FusionConfirmationDialogs>();
    }
}
