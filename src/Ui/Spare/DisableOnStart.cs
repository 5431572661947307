using Engine;

namespace Game.Spare;

/// Hides its object once its components have been made ready. What needn't be ready is Hidden().
public sealed class DisableOnStart : Component
{
    protected override void OnStart() => Object.SetActive(false);
}
