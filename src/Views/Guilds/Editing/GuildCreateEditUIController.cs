using Game.Screens.Controllers;

namespace Game.Guilds.Editing;

/// Opens the screen for creating or editing a guild. The state is the guild to edit, or the initial values of a new one.
public interface IGuildCreateEditUIController : IUIController<VoidPayload>;

public sealed class GuildCreateEditUIController(UIControllerInjectedDependencies deps)
    : UIController<GuildCreateEdit, VoidPayload>(deps, GuildCreateEditScene.Name), IGuildCreateEditUIController;
