using Game.Screens.Controllers;

namespace Game.Guilds.Hall;

public sealed class GuildLockedScreenUIController(UIControllerInjectedDependencies deps)
    : GuildPanelUIController<GuildLockedScreenView>(deps, GuildLockedScreenScene.Name);
