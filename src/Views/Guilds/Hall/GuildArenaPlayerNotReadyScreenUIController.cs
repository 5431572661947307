using Game.Screens.Controllers;

namespace Game.Guilds.Hall;

public sealed class GuildArenaPlayerNotReadyScreenUIController(UIControllerInjectedDependencies deps)
    : GuildPanelUIController<GuildArenaPlayerNotReadyView>(deps, GuildArenaPlayerNotReadyScreenScene.Name);
