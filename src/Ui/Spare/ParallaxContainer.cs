using Engine;

namespace Game.Spare;

/// A landscape that passes by in layers.
public sealed class ParallaxContainer : Component, IUpdate
{
    ParallaxLayer[] layers = [];

    /// In units a second; the layers go the other way.
    public float playerMoveSpeed { get; set; }

    /// When its things have their places.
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
