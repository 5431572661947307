/*
 * Opens the player's profile when it is requested by a signal. Each time it also starts a forced
 * check of the connection, without waiting for the result before showing the screen.
 */
using Game.Cloud;
using Game.Screens.Controllers;
using Game.Screens.Routing;
using Infrastructure.Waiting;

namespace Game.Profiles;

public sealed class MainProfileUIController(UIControllerInjectedDependencies deps, IInternetConnectionManager connection)
    : AbstractUIController<MainProfileView, VoidPayload>(deps, MainProfileScene.Name), IRoute<MainProfileScreenRequestedSignal>
{
    public Task Open(MainProfileScreenRequestedSignal signal)
    {
        connection.RefreshConnectionStatusIfNeeded(force: true).Forget();
        return Show(default);
    }
}
