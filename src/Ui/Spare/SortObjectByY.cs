using Engine;
using Engine.Drawing;

namespace Game.Spare;

/// What stands lower on the stage is drawn before what stands higher.
public sealed class SortObjectByY : Component, ILateUpdate
{
    Canvas? canvas;

    /// Looks only once.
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
