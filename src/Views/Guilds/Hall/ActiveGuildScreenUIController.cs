using Game.Screens;
using Game.Screens.Controllers;

namespace Game.Guilds.Hall;

public sealed class ActiveGuildScreenUIController(UIControllerInjectedDependencies deps) : GuildPanelUIController<ActiveGuildScreenView>(deps)
{
    public override string SceneName => ActiveGuildScreenScene.Name;

    public Task<ActiveGuildScreenView?> ShowWithParent(PresentableScreen parent, ActiveGuildScreenState state) => ShowWithParent(parent, (object)state);
}
