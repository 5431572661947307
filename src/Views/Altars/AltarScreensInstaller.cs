/*
 * Registers the controllers of both altar screens, the two popups with their scene names, a
 * structure view model and the confirmation dialogs in the container, from which AltarsView has
 * its popups and dialogs injected.
 */
using Game.Installers;
using Game.Screens.Controllers;
using Infrastructure.Wiring;

namespace Game.Altars;

sealed class AltarScreensInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<AltarsUIController>();
        services.BindAll<DragonAltarsUIController>();
        services.BindScreen<SacrificeCompletePopupView, VoidPayload>(SacrificeCompletePopupScene.Name);
        services.BindScreen<AltarTextInfoPopup, VoidPayload>(AltarTextInfoPopup.SceneName);
        services.BindAll<KingdomStructureViewModelAscensionAltar>();
        services.Bind<AltarConfirmationDialogs>();
    }
}
