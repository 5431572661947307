/*
 * Lends overlays to panels and takes them back: Get moves one below the requested parent, and
 * Release resets it and returns it to this object. Overlays are handed out inactive, so nothing
 * shows until the borrower calls StartLoading.
 */
using Engine;
using Engine.Building;
using Infrastructure.Pools;

namespace Game.Shell.Loading;

/// A pool of loading overlays. Unused ones are children of its object.
public sealed class LocalLoadingOverlayPool : Component, ILocalLoadingOverlayProvider
{
    const int POOL_SIZE = 35;
    readonly VududuzGenericPool<LocalLoadingOverlay> pool;

    public LocalLoadingOverlayPool(TemplateInstantiator<LocalLoadingOverlay> overlayTemplate) => pool = new(
        POOL_SIZE,
        createObject: () => overlayTemplate.Create(this, isActive: false),
        despawning: TakeBack,
        isValid: overlay => overlay.IsAlive,
        lazyInit: true,
        destroying: overlay => overlay.Object.Destroy());

    public LocalLoadingOverlay Get(ISceneElement parent)
    {
        var overlay = pool.Spawn();
        parent.Object.Add(overlay.Object.Fill());
        return overlay;
    }

    public void Release(LocalLoadingOverlay? overlay)
    {
        // An overlay may have been destroyed together with its parent. It isn't put back then, and
        // null is ignored too.
        if (overlay is { IsAlive: true }) pool.Despawn(overlay);
    }

    void TakeBack(LocalLoadingOverlay overlay)
    {
        // Clears the count, tint and background alpha, so that the next borrower doesn't inherit
        // them.
        overlay.ResetForPooling();
        Object.Add(overlay.Object);
    }
}
