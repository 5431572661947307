using Game.Screens;
using Game.Screens.Controllers;

namespace Game.Guilds.Hall;

/// Of what the guild's page can show; only one of them is there at a time.
public abstract class GuildPanelUIController<TView>(UIControllerInjectedDependencies deps) : AbstractUIController<TView, VoidPayload>(deps)
    where TView : PresentableScreen, IUIControllerView<VoidPayload>
{
    /// Null when its scene has none. It isn't shown when the page has gone meanwhile.
    protected async Task<TView?> ShowWithParent(PresentableScreen parent, object? state)
    {
        await Preload();
        if (view is not null && parent is { IsAlive: true, IsDisplayedInStack: true }) await Show(new(), state: state, parent: parent);
        return view;
    }
}
