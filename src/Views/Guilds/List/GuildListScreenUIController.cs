/*
 * Opens the guild list's scene through the shared base for guild panels.
 */
using Game.Guilds.Hall;
using Game.Screens.Controllers;

namespace Game.Guilds.List;

public sealed class GuildListScreenUIController(UIControllerInjectedDependencies deps)
    : GuildPanelControllerBase<GuildListScreenView>(deps, GuildListScreenScene.Name);
