using Engine;

namespace Game.Empire.Land;

/// Keeps a low-resolution picture of the whole map available, for fast scrolling.
sealed class LowResolutionGroundPreloader(MultiResolutionGraphic[] tiles) : Component, IUpdate
{
    /// The time between two requests for the low-resolution pictures of the map, in seconds. Without regular requests, they would be removed from the cache.
    const double SecondsBetweenLooks = 1;
    double? nextLook;

    public void Update()
    {
        nextLook ??= Loop.UnscaledTime + SecondsBetweenLooks;
        if (Loop.UnscaledTime < nextLook) return;
        nextLook = null;
        foreach (var tile in tiles) tile.PrepareLowResolution();
    }
}
