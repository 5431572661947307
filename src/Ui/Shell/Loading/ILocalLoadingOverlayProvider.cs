using Engine;

namespace Game.Shell.Loading;

/// Lends covers for a cell, a panel or a dialog that is being loaded.
public interface ILocalLoadingOverlayProvider
{
    /// Covers the whole parent as soon as it starts loading.
    LocalLoadingOverlay Get(ISceneElement parent);
    void Release(LocalLoadingOverlay? overlay);
}
