using Engine;
using Game.Shell.Loading;
using Infrastructure.Wiring;

namespace Game.Campaign.Stories;

/// Shows a loading animation until the next picture of a story is ready.
public sealed class CutsceneContentLoader : Component
{
    [Inject] readonly ILocalLoadingOverlayProvider overlayProvider = null!;

    LocalLoadingOverlay? loadingOverlay;

    /// Waits until the content is loaded or has failed. A missing picture doesn't stop the story.
    public async Task Await(Task content)
    {
        if (content.IsCompleted) return;
        if (loadingOverlay is null)
        {
            loadingOverlay = overlayProvider.Get(this);
            loadingOverlay.StartLoading();
        }
        await Task.WhenAny(content);
        HideOverlay();
    }

    protected override void OnDestroy() => HideOverlay();

    void HideOverlay()
    {
        loadingOverlay?.StopLoading();
        overlayProvider.Release(loadingOverlay);
        loadingOverlay = null;
    }
}
