using Game.Installers;
using Infrastructure.Wiring;

namespace Game.Altars;

sealed class AltarScreensInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<AltarsUIController>();
        services.BindAll<DragonAltarsUIController>();
        services.BindAll<SacrificeCompletePopupUIController>();
        services.BindAll<AltarTextInfoPopupUIController>();
        services.BindAll<KingdomStructureViewModelAscensionAltar>();
        services.Bind<AltarQuestions>();
    }
}
