using Engine;

namespace Game.Shell.Loading;

/// Provides loading overlays for single cells, panels or dialogs.
public interface ILocalLoadingOverlayProvider
{
    /// Returns an overlay that covers the whole parent while it is loading.
    LocalLoadingOverlay Get(ISceneElement parent);
    void Release(LocalLoadingOverlay? overlay);
}
