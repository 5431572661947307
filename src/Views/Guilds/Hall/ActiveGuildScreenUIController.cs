using Game.Screens.Controllers;

namespace Game.Guilds.Hall;

public sealed class ActiveGuildScreenUIController(UIControllerInjectedDependencies deps)
    : GuildPanelUIController<ActiveGuildScreenView>(deps, ActiveGuildScreenScene.Name);
