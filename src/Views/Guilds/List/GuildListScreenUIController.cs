using Game.Guilds.Hall;
using Game.Screens.Controllers;

namespace Game.Guilds.List;

public sealed class GuildListScreenUIController(UIControllerInjectedDependencies deps)
    : GuildPanelUIController<GuildListScreenView>(deps, GuildListScreenScene.Name);
