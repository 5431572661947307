using Engine;

namespace Game.Spare;

/// For what waits for a switch that no player has.
public sealed class HideWithFeatureFlag : Component
{
    protected override void OnCreate() => Object.SetActive(false);
}
