using Game.Screens.Controllers;

namespace Game.Guilds.Requests;

public interface IGuildJoinRequestsDialogUIController : IUIController<VoidPayload>
{
    /// Raised when the dialog is closed. Some requests to join the guild may have been accepted.
    event Action? OnScreenStopped;
}

public sealed class GuildJoinRequestsDialogUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<GuildJoinRequestsDialogView, VoidPayload>(deps, GuildJoinRequestsDialogScene.Name), IGuildJoinRequestsDialogUIController
{
    public event Action? OnScreenStopped;


    protected override void OnClosedHandler()
    {
        base.OnClosedHandler();
        OnScreenStopped?.Invoke();
    }
}
