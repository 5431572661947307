using Game.Screens.Controllers;
using Game.Screens.Routing;
using Game.Stickers;

namespace Game.MiniEvents;

public sealed class MiniEventUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<MiniEventScreenView, ShowMiniEventScreenSignal>(deps), IRoute<ShowMiniEventScreenSignal>
{
    readonly UIControllerInjectedDependencies deps = deps;

    public override string SceneName => MiniEventScene.Name;

    /// The album lies above the page of its event.
    public async Task Open(ShowMiniEventScreenSignal signal)
    {
        await Show(signal);
        if (signal.tabType == MiniEventTabType.Album) deps.projectSignalBus.TryFire(new ShowStickerAlbumSignal());
    }
}
