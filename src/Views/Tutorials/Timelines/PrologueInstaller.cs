/*
 * Makes Prologue available as the IPrologue service.
 */
using Infrastructure.Wiring;

namespace Game.Tutorials.Timelines;

sealed class PrologueInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        // An IPrologue that was bound earlier stays in place.
        if (!services.Has<IPrologue>()) services.Bind<IPrologue, Prologue>();
    }
}
