using Engine;
using Game.Bridge;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Shell.Start;

/// Leads from the start of the program into the game, behind the loading screen.
public sealed class GameInitBehavior : Component
{
    BridgeStart start = null!;
    ILoadingProgressOverlay overlay = null!;

    [Inject]
    public void Construct(Container services, SaveOnQuit saveOnQuit, ILoadingProgressOverlay overlay)
    {
        (start, this.overlay) = (services.Parent!.Create<BridgeStart>(), overlay);
        saveOnQuit.Watch();
    }

    protected override async void OnStart()
    {
        overlay.LoadingDescription = "Loading.LoadingSavedData".Translate();
        overlay.StartLoading();
        try { await start.Begin(); }
        finally { overlay.StopLoading(); }
    }
}
