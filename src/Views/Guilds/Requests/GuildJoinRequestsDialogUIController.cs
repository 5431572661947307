using Game.Screens.Controllers;

namespace Game.Guilds.Requests;

public interface IGuildJoinRequestsDialogUIController : IUIController<VoidPayload>
{
    /// Some may have been let in.
    event Action? OnScreenStopped;
}

public sealed class GuildJoinRequestsDialogUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<GuildJoinRequestsDialogView, VoidPayload>(deps), IGuildJoinRequestsDialogUIController
{
    public event Action? OnScreenStopped;

    public override string SceneName => GuildJoinRequestsDialogScene.Name;

    protected override void OnClosedHandler()
    {
        base.OnClosedHandler();
        OnScreenStopped?.Invoke();
    }
}
