/*
 * Joins GuildArenaPlayerNotReadyView to its scene by name and leaves all behaviour to the base
 * class.
 */
using Game.Screens.Controllers;

namespace Game.Guilds.Hall;

public sealed class GuildArenaPlayerNotReadyScreenUIController(UIControllerInjectedDependencies deps)
    : GuildPanelControllerBase<GuildArenaPlayerNotReadyView>(deps, GuildArenaPlayerNotReadyScreenScene.Name);
