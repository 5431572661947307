/*
 * Opens the avatar selection for other views, such as ProfileAccountTabView, by showing the scene
 * named in PlayerAvatarSelectionScene with an empty payload.
 */
using Game.Screens.Controllers;

namespace Game.Profiles;

public interface IPlayerAvatarSelectionUIController
{
    Task Show();
}

public sealed class PlayerAvatarSelectionUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<PlayerAvatarSelectionDialog, VoidPayload>(deps, PlayerAvatarSelectionScene.Name), IPlayerAvatarSelectionUIController
{
    public Task Show() => Show(default);
}
