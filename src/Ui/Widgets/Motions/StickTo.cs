using Engine;

namespace Game.Widgets.Motions;

/// Stays with another thing wherever that goes, such as the foot of an arrow that bobs.
public sealed class StickTo : Component, ILateUpdate
{
    public IPlaced? Target { get; set; }

    public void LateUpdate()
    {
        if (Target is { Object.IsAlive: true }) this.WorldPosition = Target.WorldPosition;
    }
}
