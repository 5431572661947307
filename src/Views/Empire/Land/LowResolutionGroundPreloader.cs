using Engine;

namespace Game.Empire.Land;

/// Keeps a low-resolution picture of the whole map available, for fast scrolling.
sealed class LowResolutionGroundPreloader(MultiResolutionGraphic[] tiles) : Component, IUpdate
{
    /// The time between two requests for the low-resolution pictures of the kingdom's map, in seconds. Without regular requests, they would be removed from
    /// the cache.
    const double SecondsBetweenChecks = 1;
    double? nextCheck;

    public void Update()
    {
        nextCheck ??= Loop.UnscaledTime + SecondsBetweenChecks;
        if (Loop.UnscaledTime < nextCheck) return;
        nextCheck = null;
        foreach (var tile in tiles) tile.PrepareLowResolution();
    }
}
