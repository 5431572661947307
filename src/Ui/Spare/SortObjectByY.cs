using Engine;
using Engine.Drawing;

namespace Game.Spare;

/// Draws objects that are lower on the screen in front of higher ones.
public sealed class SortObjectByY : Component, ILateUpdate
{
    Canvas? canvas;

    /// True if the object never moves, so that its drawing order only needs to be determined once.
    public bool isStatic { get; init; }

    public void LateUpdate()
    {
        canvas!.Order = -(int)MathF.Ceiling(this.WorldPosition.Y);
        if (isStatic) Enabled = false;
    }

    protected override void OnCreate()
    {
        canvas = Object.Get<Canvas>() ?? Object.Add(new Canvas { IsGroup = true });
        canvas.Layer = SortingLayer.Characters;
    }
}
