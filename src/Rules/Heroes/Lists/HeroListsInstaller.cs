/*
 * Registers the shared services for hero and dragon lists in the container; the sorter is bound as
 * its own class, the others behind interfaces.
 */
using Game.Dragons;
using Infrastructure.Wiring;

namespace Game.Heroes.Lists;

sealed class HeroListsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<IHeroFilterOptionsDataProvider, HeroFilterOptionsDataProvider>();
        services.Bind<AllHeroesVisualsSorter>();
        services.Bind<IDragonsNotificationHelper, DragonsNotificationHelper>();
    }
}
