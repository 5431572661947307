using Engine;

namespace Game.Empire.Land;

/// Keeps a coarse picture of the whole land at hand, for when the map glides faster than its ground can be drawn.
sealed class LowResolutionGroundPreloader(MapPicture[] tiles) : Component, IUpdate
{
    /// The first time, home has been opened by then. Later it only tells that they are still wanted.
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
