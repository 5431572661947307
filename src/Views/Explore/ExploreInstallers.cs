/*
 * Registers the orchestrator for the whole project, and for the kingdom the loader that takes the
 * player back to his land.
 */
using Game.Installers;
using Infrastructure.Wiring;

namespace Game.Explore;

sealed class ExploreWaysInstaller : ProjectInstaller
{
    public override void Install(Container services) => services.Bind<IExploreOrchestrator, ExploreOrchestrator>();
}

sealed class ExploreHomeInstaller : KingdomInstaller
{
    public override void Install(Container services) => services.Bind<IExploreSceneIntroLoader, ExploreSceneIntroLoader>().NonLazy();
}
