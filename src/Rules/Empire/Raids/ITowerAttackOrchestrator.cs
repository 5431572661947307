namespace Game.Empire.Raids;

public interface ITowerAttackOrchestrator
{
    /// Raiders stand before the towers, and can be fought now.
    bool IsAttackWindowActive { get; }
}

public readonly record struct TowerAttackStateChangedSignal(bool isAttackWindowActive);

public sealed class NoTowerAttacks : ITowerAttackOrchestrator
{
    public bool IsAttackWindowActive => false;
}
