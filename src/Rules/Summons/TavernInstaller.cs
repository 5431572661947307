/*
 * Registers SummonHelper in the dependency container, for the tavern's use.
 */
using Infrastructure.Wiring;

namespace Game.Summons;

sealed class TavernInstaller : ProjectInstaller
{
    public override void Install(Container services) => services.BindAll<SummonHelper>();
}
