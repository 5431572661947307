using Engine;

namespace Game.Spare;

/// For what is shown only once.
public sealed class DestoryOnDisappear : Component
{
    protected override void OnDisable() => Object.Destroy();
}
