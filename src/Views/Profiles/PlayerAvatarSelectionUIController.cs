using Game.Screens.Controllers;

namespace Game.Profiles;

public interface IPlayerAvatarSelectionUIController
{
    Task Show();
}

public sealed class PlayerAvatarSelectionUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<PlayerAvatarSelectionDialog, VoidPayload>(deps), IPlayerAvatarSelectionUIController
{
    public override string SceneName => PlayerAvatarSelectionScene.Name;

    public Task Show() => Show(default);
}
