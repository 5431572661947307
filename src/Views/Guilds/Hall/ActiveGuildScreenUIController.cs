/*
 * Joins ActiveGuildScreenView to its scene by name and leaves all behaviour to the base class.
 */
using Game.Screens.Controllers;

namespace Game.Guilds.Hall;

public sealed class ActiveGuildScreenUIController(UIControllerInjectedDependencies deps)
    : GuildPanelControllerBase<ActiveGuildScreenView>(deps, ActiveGuildScreenScene.Name);
