using Game.Battles.Deltas;
using Game.Battles.Flow;
using Game.Characters;

namespace Game.Battles.Triggers;

/// What sets an ability, a trait, a talent or a status off by itself.
public abstract class BattleTrigger
{
    protected BattleTrigger() => Kinds = TriggerKind.Of(GetType()).All;

    public UInt128 Kinds { get; }
    public bool IsOf(TriggerKind kind) => (Kinds & kind.Bit) != 0;

    /// The share of an ability's worth that is left because it has to wait for this event.
    public abstract float PowerMultiplier { get; }

    /// The moment by which descriptions call this trigger, if there is one.
    public virtual BattleTiming? Timing => null;

    /// What it means for others to come beside this character: 1 is good for them, -1 bad.
    public virtual int GetAdjacencyReaction(bool isEnemy) => 0;

    /// Whether an event of this kind concerns the actor. The delta is null at the fixed moments of a battle.
    public abstract bool IsValid(ICharacter actor, ICharacter? target, BattleEngineUtils utils, BattleEngineDelta? delta);

    /// Two triggers of one type count as equal, whatever their settings are.
    public sealed override bool Equals(object? obj) => obj?.GetType() == GetType();

    public sealed override int GetHashCode() => GetType().GetHashCode();
}
