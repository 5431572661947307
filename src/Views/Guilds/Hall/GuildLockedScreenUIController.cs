/*
 * Ties the locked panel's view and scene name to the base class, which loads and shows it.
 */
using Game.Screens.Controllers;

namespace Game.Guilds.Hall;

public sealed class GuildLockedScreenUIController(UIControllerInjectedDependencies deps)
    : GuildPanelControllerBase<GuildLockedScreenView>(deps, GuildLockedScreenScene.Name);
