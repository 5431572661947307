using Game.Battles.Deltas;
using Game.Battles.Flow;
using Game.Characters;

namespace Game.Battles.Triggers;

/// An event that triggers an ability, trait, talent or status.
public abstract class BattleTrigger
{
    protected BattleTrigger() => Kinds = TriggerTypeMask.Of(GetType()).All;

    public UInt128 Kinds { get; }
    public bool IsOf(TriggerTypeMask kind) => (Kinds & kind.Bit) != 0;

    /// The factor that reduces the rated power of an ability with this trigger, since the ability must wait for it.
    public abstract float PowerMultiplier { get; }

    /// The moment of the battle that an ability's description names for this trigger, such as the start of a turn. Null if there is none.
    public virtual BattleTiming? Timing => null;

    /// How an effect with this trigger influences a character who moves next to its owner: 1 if it is good for him, -1 if it is bad, 0 if neither. isEnemy is
    /// true if he is an enemy of the owner.
    public virtual int GetAdjacencyReaction(bool isEnemy) => 0;

    /// True if this event triggers the actor's ability or status. `delta` is the change in the battle that has just happened. Null for fixed moments such as
    /// the start of a turn.
    public abstract bool IsValid(ICharacter actor, ICharacter? target, BattleEngineUtils utils, BattleEngineDelta? delta);

    /// Triggers of the same type are equal, whatever their settings.
    public sealed override bool Equals(object? obj) => obj?.GetType() == GetType();

    public sealed override int GetHashCode() => GetType().GetHashCode();
}
