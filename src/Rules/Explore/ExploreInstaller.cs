/*
 * Binds the exploration services; ExploreMissionManager is NonLazy, because it must hear of
 * completed quests even before anything asks for it.
 */
using Infrastructure.Wiring;

namespace Game.Explore;

sealed class ExploreInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<ExploreMissionManager>().NonLazy();
        services.BindAll<ExploreZonesManager>();
        services.Bind<QuestObjectStateProvider>();
        services.Bind<ExploreObjectDependencies>();
    }
}
