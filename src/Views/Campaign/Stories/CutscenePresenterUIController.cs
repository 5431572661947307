using Game.Campaign.Episodes;
using Game.Players;
using Game.Screens.Controllers;

namespace Game.Campaign.Stories;

public sealed class CutscenePresenterUIController(UIControllerInjectedDependencies deps, ILocalPlayerProvider players, IEpisodeMapLookupService episodes)
    : AbstractUIController<CutscenePresenterView, CutscenePresenterSceneMessage>(deps, CutscenePresenterScene.Name)
{
    /// True while there are episodes whose story the player hasn't seen. Only then is the cutscene screen loaded in advance.
    public override bool IsPreloadAllowed => players.LocalPlayer is { data.lastShownCutsceneEpisodeIndex: var last } && last < episodes.MaxEpisodeNumber - 1;

    protected override bool UnloadOnClose => true;
    protected override LoadingOverlayMode LoadingOverlayMode => LoadingOverlayMode.None;
}
