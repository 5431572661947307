using Game.Screens;
using Game.Screens.Controllers;

namespace Game.Guilds.Hall;

/// Of what the guild's page can show; only one of them is there at a time.
public abstract class GuildPanelUIController<TView>(UIControllerInjectedDependencies deps, string sceneName) : UIController<TView, VoidPayload>(deps, sceneName)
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
