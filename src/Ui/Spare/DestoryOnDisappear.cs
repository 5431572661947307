using Engine;

namespace Game.Spare;

/// Destroys the object when it is deactivated.
public sealed class DestoryOnDisappear : Component
{
    protected override void OnDisable() => Object.Destroy();
}
