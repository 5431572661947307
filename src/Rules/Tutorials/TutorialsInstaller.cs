/*
 * Binds the tutorial services, leaving an existing ITutorialService in place; the manager is
 * NonLazy because its constructor does the subscribing to tags.
 */
using Game.Tutorials.Tags;
using Infrastructure.Wiring;

namespace Game.Tutorials;

sealed class TutorialsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<TutorialTagService>();
        services.Bind<TutorialService>();
        if (!services.Has<ITutorialService>()) services.Alias<ITutorialService, TutorialService>();
        services.Bind<TutorialsManager>().NonLazy();
    }
}
