using Engine;

namespace Game.Widgets.Motions;

/// For what is shown only once.
public sealed class DestoryOnDisappear : Component
{
    protected override void OnDisable() => Object.Destroy();
}
