using Engine;
using Game.Shell.Loading;
using Infrastructure.Wiring;

namespace Game.Campaign.Stories;

/// Lets the player know that the next picture of a story is still being painted.
public sealed class CutsceneContentLoader : Component
{
    [Inject] readonly ILocalLoadingOverlayProvider overlayProvider = null!;

    LocalLoadingOverlay? loadingOverlay;

    /// A picture that can't be drawn holds nobody up: then its name stands there.
    public async Task Await(Task content)
    {
        if (content.IsCompleted) return;
        if (loadingOverlay is null)
        {
            loadingOverlay = overlayProvider.Get(this);
            loadingOverlay.StartLoading();
        }
        await Task.WhenAny(content);
        Uncover();
    }

    protected override void OnDestroy() => Uncover();

    void Uncover()
    {
        loadingOverlay?.StopLoading();
        overlayProvider.Release(loadingOverlay);
        loadingOverlay = null;
    }
}
