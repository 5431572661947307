namespace Game.Battles.Actions;

/// One thing that happens in a step of an ability. A new kind is a class with this name before its own: content calls
/// BattleAtomicActionAttack "Attack" and fills its members by their names.
public abstract class BattleAtomicAction
{
    public enum AnimationType { Once, PerTarget, PerTargetAndHit, None, PerHit }

    public AnimationType animationType { get; init; }
}
