/*
 * Gives the base controller the scene name for the list view and its category.
 */
using Game.Screens.Controllers;

namespace Game.GuildBosses.List;

public sealed class GuildBossListUIController(UIControllerInjectedDependencies deps) : AbstractUIController<GuildBossListView, GuildBossCategory>(deps)
{
    public override string SceneName => GuildBossListScene.Name;
}
