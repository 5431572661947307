using Game.Screens;
using Game.Screens.Controllers;

namespace Game.Guilds.Hall;

/// The base class for the panels of the guild screen, of which only one is loaded at a time.
public abstract class GuildPanelControllerBase<TView>(UIControllerInjectedDependencies deps, string sceneName)
    : UIController<TView, VoidPayload>(deps, sceneName)
    where TView : PresentableScreen, IUIControllerView<VoidPayload>
{
    protected override bool ShouldUnloadOnlyWhenGoingToBackground => true;

    /// Shows this panel on the guild screen, unless that was closed meanwhile. Returns null if the panel can't be loaded.
    public async Task<TView?> ShowWithParent(PresentableScreen parent, object? state = null)
    {
        await Preload();
        if (view is not null && parent is { IsAlive: true, IsDisplayedInStack: true }) await Show(new(), state: state, parent: parent);
        return view;
    }
}
