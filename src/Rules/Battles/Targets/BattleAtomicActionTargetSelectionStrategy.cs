namespace Game.Battles.Targets;

/// Which tiles an action works on.
public abstract class BattleAtomicActionTargetSelectionStrategy
{
    public BattleAtomicActionTargetSelectionFilter? targetSelectionFilter { get; init; }
}
