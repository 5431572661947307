using Engine;

namespace Game.Spare;

/// Always hides its object, which belongs to a disabled feature.
public sealed class HideWithFeatureFlag : Component
{
    protected override void OnCreate() => Object.SetActive(false);
}
