namespace Game.Battles.Actions;

/// Whether cooldowns change completely or by one turn.
public enum AtomicActionParamsCooldownResetType { Full, SingleTurn }
