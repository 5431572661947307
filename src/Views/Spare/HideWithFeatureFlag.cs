using Engine;

namespace Game.Spare;

/// Hides its object when it is created, because the feature to which the object belongs is switched off.
public sealed class HideWithFeatureFlag : Component
{
    protected override void OnCreate() => Object.SetActive(false);
}
