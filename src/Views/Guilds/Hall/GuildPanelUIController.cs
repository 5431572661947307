using Game.Guilds.List;
using Game.Screens;
using Game.Screens.Controllers;

namespace Game.Guilds.Hall;

/// Of what the guild's page can show; only one of them is there at a time.
public abstract class GuildPanelUIController<TView>(UIControllerInjectedDependencies deps) : AbstractUIController<TView, VoidPayload>(deps)
    where TView : PresentableScreen, IUIControllerView<VoidPayload>
{
    protected override bool ShouldUnloadOnlyWhenGoingToBackground => true;

    /// Null when its scene has none. It isn't shown when the page has gone meanwhile.
    public async Task<TView?> ShowWithParent(PresentableScreen parent, object? state = null)
    {
        await Preload();
        if (view is not null && parent is { IsAlive: true, IsDisplayedInStack: true }) await Show(new(), state: state, parent: parent);
        return view;
    }
}

public sealed class GuildLockedScreenUIController(UIControllerInjectedDependencies deps) : GuildPanelUIController<GuildLockedScreenView>(deps)
{
    public override string SceneName => GuildLockedScreenScene.Name;
}

public sealed class GuildListScreenUIController(UIControllerInjectedDependencies deps) : GuildPanelUIController<GuildListScreenView>(deps)
{
    public override string SceneName => GuildListScreenScene.Name;
}

public sealed class ActiveGuildScreenUIController(UIControllerInjectedDependencies deps) : GuildPanelUIController<ActiveGuildScreenView>(deps)
{
    public override string SceneName => ActiveGuildScreenScene.Name;
}

public sealed class GuildArenaPlayerNotReadyScreenUIController(UIControllerInjectedDependencies deps) : GuildPanelUIController<GuildArenaPlayerNotReadyView>(deps)
{
    public override string SceneName => GuildArenaPlayerNotReadyScreenScene.Name;
}
