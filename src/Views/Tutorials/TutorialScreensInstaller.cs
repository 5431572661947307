/*
 * Registers the intro tutorial's manager and presenter for the kingdom and, in a second installer
 * for the project, the adapter that gives tutorials the screen stack.
 */
using Game.Installers;
using Game.Tutorials.Intros;
using Infrastructure.Wiring;

namespace Game.Tutorials;

sealed class TutorialScreensInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<IntroTutorialManager>();
        services.BindAll<IntroTutorialPresenterUIController>();
    }
}

sealed class TutorialStageInstaller : ProjectInstaller
{
    public override void Install(Container services) => services.Bind<ITutorialScreenStackAdapter, TutorialScreenStackAdapter>();
}
