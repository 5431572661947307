/*
 * Registers TalentsManager in the container as the implementation of ITalentsManager.
 */
using Infrastructure.Wiring;

namespace Game.Talents;

sealed class TalentsInstaller : ProjectInstaller
{
    public override void Install(Container services) => services.Bind<ITalentsManager, TalentsManager>();
}
