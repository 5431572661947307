/*
 * Registers SummonHelper in the container through BindAll when services are installed.
 */
using Infrastructure.Wiring;

namespace Game.Tavern;

sealed class TavernInstaller : ProjectInstaller
{
    public override void Install(Container services) => services.BindAll<SummonHelper>();
}
