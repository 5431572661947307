/*
 * Registers the energy popup's controller with the container through BindAll.
 */
using Game.Installers;
using Infrastructure.Wiring;

namespace Game.GetMore;

sealed class GetMoreEnergyInstaller : KingdomInstaller
{
    public override void Install(Container services) => services.BindAll<GetMoreEnergyPopupUIController>();
}
