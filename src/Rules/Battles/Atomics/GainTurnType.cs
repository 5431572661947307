namespace Game.Battles.Atomics;

/// What the acting character has regained during its own turn.
public enum GainTurnType { None, Action, Turn }
