/*
 * Binds the signal bus of the kingdom's scene, which the base class selects.
 */
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Installers;

sealed class KingdomSignalsInstaller : KingdomInstaller
{
    public override void Install(Container services) => services.Bind<ISceneContextSignalBus, SceneSignalBus>();
}
