using Game.Screens.Controllers;

namespace Game.Guilds.Editing;

/// The state is the guild to change, or what a new one begins with.
public interface IGuildCreateEditUIController : IUIController<VoidPayload>;

public sealed class GuildCreateEditUIController(UIControllerInjectedDependencies deps)
    : UIController<GuildCreateEdit, VoidPayload>(deps, GuildCreateEditScene.Name), IGuildCreateEditUIController;
