using Infrastructure.Wiring;

namespace Game.Tutorials;

sealed class TutorialsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        if (!services.Has<ITutorialService>()) services.Bind<ITutorialService, NoTutorials>();
    }
}
