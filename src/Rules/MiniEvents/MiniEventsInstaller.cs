/*
 * Registers the mini events' content list, shared services, finalizer and manager, so that the
 * container can create and inject them.
 */
using Infrastructure.Wiring;

namespace Game.MiniEvents;

sealed class MiniEventsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<IMiniEventDataListObject, MiniEventDataListObject>();
        services.Bind<MiniEventViewModel.Neighbours>();
        services.Bind<IMiniEventsFinalizer, MiniEventsFinalizer>();
        services.BindAll<MiniEventsManager>();
    }
}
