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

    /// How much of an ability's worth is left by waiting for this.
    public abstract float PowerMultiplier { get; }

    /// The moment that descriptions name, if there is one.
    public virtual BattleTiming? Timing => null;

    /// What it means to come beside the bearer: 1 does good, -1 harm.
    public virtual int GetAdjacencyReaction(bool isEnemy) => 0;

    /// Whether an event of this kind concerns the actor. There is no record at the fixed moments of a battle.
    public abstract bool IsValid(ICharacter actor, ICharacter? target, BattleEngineUtils utils, BattleEngineDelta? delta);

    /// Triggers of one kind are equal, whatever they are set to.
    public sealed override bool Equals(object? obj) => obj?.GetType() == GetType();

    public sealed override int GetHashCode() => GetType().GetHashCode();
}
