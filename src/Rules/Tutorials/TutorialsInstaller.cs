using Infrastructure.Wiring;

namespace Game.Tutorials;

sealed class TutorialsInstaller : ProjectInstaller
{
    public override void Install(Container services) => services.Bind<ITutorialService, NoTutorials>();
}
