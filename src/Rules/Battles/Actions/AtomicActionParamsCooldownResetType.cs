namespace Game.Battles.Actions;

/// Cooldowns change as far as they can, or by one turn.
public enum AtomicActionParamsCooldownResetType { Full, SingleTurn }
