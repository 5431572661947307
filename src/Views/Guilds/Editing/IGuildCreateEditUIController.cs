using Game.Screens.Controllers;

namespace Game.Guilds.Editing;

/// The state is the guild to change, or what a new one begins with.
public interface IGuildCreateEditUIController : IUIController<VoidPayload>;

public sealed class GuildCreateEditUIController(UIControllerInjectedDependencies deps) : AbstractUIController<GuildCreateEdit, VoidPayload>(deps), IGuildCreateEditUIController
{
    public override string SceneName => GuildCreateEditScene.Name;
}
