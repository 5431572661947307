using Infrastructure.Wiring;

namespace Game.Explore;

sealed class ExploreInstaller : ProjectInstaller
{
    public override void Install(Container services) => services.Bind<IExploreSceneIntroLoader, NoExploreIntro>();
}
