using Engine;

namespace Game.Spare;

/// Deactivates the object after its components have been initialized. If they needn't be initialized, use Hidden() instead.
public sealed class DisableOnStart : Component
{
    protected override void OnStart() => Object.SetActive(false);
}
