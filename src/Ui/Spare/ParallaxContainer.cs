using Engine;

namespace Game.Spare;

/// A parallax landscape whose layers move at different speeds.
public sealed class ParallaxContainer : Component, IUpdate
{
    ParallaxLayer[] layers = [];

    /// The speed at which the viewer seems to move through the landscape, in units per second. The layers of the background move in the opposite direction.
    public float playerMoveSpeed { get; set; }

    /// Calculates the bounds of all layers of the parallax landscape. Must be called after the objects of the layers have been positioned.
    public void RefreshBounds()
    {
        foreach (var layer in layers) layer.RefreshLayerBounds();
    }

    public void Update()
    {
        if (playerMoveSpeed == 0) return;
        foreach (var layer in layers) layer.ParallaxMove(-playerMoveSpeed * Loop.Delta);
    }

    protected override void OnCreate()
    {
        layers = [.. Object.GetAll<ParallaxLayer>(includeInactive: false)];
        RefreshBounds();
    }
}
