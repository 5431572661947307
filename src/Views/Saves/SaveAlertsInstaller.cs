/*
 * Registers the classes that open the save and guard unsaved progress.
 */
using Infrastructure.Wiring;

namespace Game.Saves;

sealed class SaveAlertsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<SavedGameOpener>();
        services.Bind<UnsavedProgressGuard>();
    }
}
